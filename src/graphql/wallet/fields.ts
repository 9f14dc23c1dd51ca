import { graphql } from './tada';

/** The cursors of a page. Lists that are sorted by name or by last change add a cursor for the sort field. */
export const PAGE_INFO = graphql(`
  fragment PageInfoFields on PageInfo {
    startCursorId
    endCursorId
    hasNextPage
  }
`);
