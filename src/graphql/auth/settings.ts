import { graphql } from './tada';

export const GET_GLOBAL_SETTINGS = graphql(`
  query {
    getGlobalSettings {
      settingKey
      keyValue
    }
  }
`);

export const GET_APP_VERSION_STATUS = graphql(`
  query getAppVersionStatus($filter: GetAppVersionStatusFilter!) {
    getAppVersionStatus(filter: $filter) {
      isCurrent
      enabled
    }
  }
`);
