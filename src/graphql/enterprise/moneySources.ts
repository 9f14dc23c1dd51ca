import { graphql } from './tada';

// The wallet service has these two queries as well, for users who upgrade an existing account.

export const GET_SOURCE_OF_INCOME = graphql(`
  query {
    getSourceOfIncome {
      id
      description
    }
  }
`);

export const GET_SOURCE_OF_WEALTH = graphql(`
  query {
    getSourceOfWealth {
      id
      description
    }
  }
`);
