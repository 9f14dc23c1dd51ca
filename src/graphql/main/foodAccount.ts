import { graphql } from './tada';

/** Tells the main service the person's id at the food service; later sessions carry it. */
export const PATCH_PERSON_HAS_ZARVIKFOOD = graphql(`
  mutation patchZarvikFoodUserId($input: PatchZarvikFoodUserIdInput!) {
    patchZarvikFoodUserId(input: $input) {
      status
      message
    }
  }
`);
