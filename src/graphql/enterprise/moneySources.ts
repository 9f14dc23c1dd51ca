import { graphql } from './tada';

// The wallet service answers these two as well, for people who upgrade the account that they have.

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
