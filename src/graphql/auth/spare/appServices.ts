import { graphql } from '../tada';

export const GET_APP_SERVICES = graphql(`
  query {
    getAppServices {
      service
      displayName
      identifier
      isEnabled
      isEarlyAccess
      isMaintenance
    }
  }
`);
