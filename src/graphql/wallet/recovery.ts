import { graphql } from './tada';

export const GET_ACCOUNT_RECOVERY_QUESTIONS = graphql(`
  query {
    getAccountRecoveryQuestions {
      id
      question
      status
      isDatepicker
      maxLength
    }
  }
`);

export const GET_ACCOUNT_RECOVERY = graphql(`
  query {
    getAccountRecovery {
      id
      accountId
      answer
      accountRecoveryQuestionId
      accountRecoveryQuestion {
        id
        question
        isDatepicker
      }
      status
    }
  }
`);

export const POST_REQUEST_ACCOUNT_RECOVERY_OTP = graphql(`
  mutation {
    postRequestAccountRecoveryOTP {
      message
    }
  }
`);

export const POST_ACCOUNT_RECOVERY = graphql(`
  mutation postAccountRecovery($input: PostAccountRecoveryInput) {
    postAccountRecovery(input: $input)
  }
`);

export const POST_VERIFY_ANSWERS = graphql(`
  mutation postVerifyAnswers($input: PostVerifyAnswersInput) {
    postVerifyAnswers(input: $input)
  }
`);
