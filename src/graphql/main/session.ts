import { graphql } from './tada';

/** The handle under which the ride gateway takes the signed-in person. */
export const GET_USER_HASH = graphql(`
  query getUserHash {
    getUserHash
  }
`);
