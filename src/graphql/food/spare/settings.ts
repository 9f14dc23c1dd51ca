import type { ResultOf } from 'gql.tada';
import { graphql } from '../tada';

const SETTING_FIELDS = graphql(`
  fragment SettingFields on FoodGlobalSetting {
    id
    description
    settingKey
    keyValue
    unit
    status
  }
`);

export type FoodGlobalSetting = ResultOf<typeof SETTING_FIELDS>;

export const GET_GLOBAL_SETTING = graphql(
  `
    query getGlobalSetting($input: GetGlobalSettingInput) {
      getGlobalSetting(input: $input) {
        ...SettingFields
      }
    }
  `,
  [SETTING_FIELDS],
);

export const GET_GLOBAL_SETTINGS = graphql(
  `
    query {
      getGlobalSettings {
        ...SettingFields
      }
    }
  `,
  [SETTING_FIELDS],
);
