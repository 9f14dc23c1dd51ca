import { graphql } from './tada';

export const POST_SEND_MESSAGE = graphql(`
  mutation postSendMessage($input: PostSendMessageInput) {
    postSendMessage(input: $input) {
      message
    }
  }
`);
