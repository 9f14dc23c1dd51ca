import { graphql } from '../tada';

export const GET_WELCOME_BANNER = graphql(`
  query getWelcomeBanner($filter: GetWelcomeBannerFilter!) {
    getWelcomeBanner(filter: $filter) {
      title
      message
      image
      created
    }
  }
`);

export const GET_WELCOME_MESSAGE = graphql(`
  query {
    getWelcomeMessage {
      title
      body
      image
      createdAt
    }
  }
`);

export const GET_SUPER_APP_PROMOS = graphql(`
  query {
    getSuperAppPromos {
      id
      name
      banner
      title
      header
      body
      footer
      startAt
      endAt
      status
    }
  }
`);
