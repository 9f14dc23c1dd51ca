import { graphql } from '../tada';

export const VERIFY_PIN = graphql(`
  mutation verifyPin($input: VerifyPinInput!) {
    verifyPin(input: $input) {
      success
      message
    }
  }
`);
