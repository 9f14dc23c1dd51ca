import { graphql } from './tada';

/** The ride gateway recognises the signed-in person by this hash. */
export const GET_USER_HASH = graphql(`
  query getUserHash {
    getUserHash
  }
`);
