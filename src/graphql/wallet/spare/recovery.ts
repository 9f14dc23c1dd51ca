import { graphql } from '../tada';

export const PATCH_RECOVER_ACCOUNT = graphql(`
  mutation {
    patchRecoverAccount {
      message
    }
  }
`);
