import { graphql } from './tada';

/** Where a page of a list ends. Lists in the order of names, or of changes, have a second cursor for those. */
export const PAGE_INFO = graphql(`
  fragment PageInfoFields on PageInfo {
    startCursorId
    endCursorId
    hasNextPage
  }
`);
