import { SESSION_FIELDS } from './session';
import { graphql } from './tada';

/** Returns "LOGIN" for a number that has an account, and "REGISTER" for a new one. */
export const LOGIN_REGISTER = graphql(`
  mutation loginRegister($input: LoginRegisterInput!) {
    loginRegister(input: $input)
  }
`);

export const VERIFY_REGISTRATION = graphql(
  `
    mutation verifyRegistration($input: VerifyRegistrationInput!) {
      verifyRegistration(input: $input) {
        ...SessionFields
      }
    }
  `,
  [SESSION_FIELDS],
);

export const VERIFY_LOGIN = graphql(
  `
    mutation verifyLogin($input: VerifyLoginInput!) {
      verifyLogin(input: $input) {
        ...SessionFields
      }
    }
  `,
  [SESSION_FIELDS],
);

/** `payload.code` is "PASSWORD_EMPTY" if the account has no password yet. `message` then says what to do. */
export const FORGOT_PASSWORD = graphql(`
  mutation forgotPassword($input: ForgotPasswordInput!) {
    forgotPassword(input: $input) {
      message
      payload
    }
  }
`);

/** Returns "RESET" if the code was correct and a new password may be set. */
export const FORGOT_PASSWORD_VERIFICATION = graphql(`
  mutation forgotPasswordVerification($input: ForgotPasswordVerificationInput!) {
    forgotPasswordVerification(input: $input)
  }
`);

export const FORGOT_PASSWORD_RESET = graphql(`
  mutation forgotPasswordReset($input: ForgotPasswordResetInput!) {
    forgotPasswordReset(input: $input)
  }
`);
