import { graphql } from './tada';

/** Saves the user's id of the food service in the main service. Later sessions include it. */
export const PATCH_PERSON_HAS_ZARVIKFOOD = graphql(`
  mutation patchZarvikFoodUserId($input: PatchZarvikFoodUserIdInput!) {
    patchZarvikFoodUserId(input: $input) {
      status
      message
    }
  }
`);
