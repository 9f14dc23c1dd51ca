import { graphql } from '../tada';

export const GET_REGISTERED_BIOMETRIC = graphql(`
  query getRegisteredBiometric($input: GetRegisteredBiometricInput) {
    getRegisteredBiometric(input: $input) {
      id
      accountId
      deviceId
      deviceName
      platform
      status
    }
  }
`);

export const GET_VERIFY_SIGNATURE = graphql(`
  query getVerifySignature($input: GetVerifySignatureInput!) {
    getVerifySignature(input: $input) {
      verifiedToken
    }
  }
`);

export const POST_REGISTER_BIOMETRICS = graphql(`
  mutation postRegisterBiometrics($input: PostRegisterBiometricsInput) {
    postRegisterBiometrics(input: $input)
  }
`);

export const POST_FORCE_DISABLE = graphql(`
  mutation postForceDisable($input: PostForceDisableInput) {
    postForceDisable(input: $input)
  }
`);
