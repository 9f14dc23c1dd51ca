import type { VariablesOf } from 'gql.tada';
import { readUser } from '@/common/session/refreshSession';
import { CLIENT } from '@/graphql/clients';
import { PATCH_PERSON_POST_REGISTRATION } from '@/graphql/main/profile';
import { sendOnce } from '@/graphql/sendOnce';

type Profile = NonNullable<VariablesOf<typeof PATCH_PERSON_POST_REGISTRATION>['input']>;

/** Saves what somebody says about themselves. After a lost answer, the store learns what the server has. */
export function profileSaver() {
  return sendOnce(
    async (input: Profile) => {
      await CLIENT.request(PATCH_PERSON_POST_REGISTRATION, { input }, 'no-cache');
      return true;
    },
    async ({ firstName, lastName, emailAddress }) => {
      const { person } = await readUser();
      const isSaved = person.firstName === firstName && person.lastName === lastName;
      return (isSaved && person.emailAddress === emailAddress) || undefined;
    },
  );
}
