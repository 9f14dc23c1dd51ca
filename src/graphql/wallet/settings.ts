import { graphql } from './tada';

export const GET_GLOBAL_SETTINGS = graphql(`
  query {
    getGlobalSettings {
      id
      description
      settingKey
      keyValue
      unit
      status
    }
  }
`);

export const GET_APP_SERVICES = graphql(`
  query {
    getAppServices {
      id
      service
      displayName
      identifier
      isEnabled
      isEarlyAccess
      isMaintenance
    }
  }
`);

export const GET_APP_SERVICE_LOGS = graphql(`
  query {
    getAppServiceLogs {
      id
      service
      displayName
      identifier
      isEnabled
      isEarlyAccess
      screenName
      type
    }
  }
`);
