import type { VariablesOf } from 'gql.tada';
import { fetchUser } from '@/common/session/refreshSession';
import type { SessionUser } from '@/graphql/auth/session';
import { CLIENT } from '@/graphql/clients';
import { PATCH_PERSON_POST_REGISTRATION } from '@/graphql/main/profile';
import { sendOnce } from '@/graphql/sendOnce';
import { isSameCode } from '@/utils/isSameCode';

type Profile = NonNullable<VariablesOf<typeof PATCH_PERSON_POST_REGISTRATION>['input']>;

/** Saves the user's profile. If the response is lost, refetches the profile to find out whether it was saved. */
export function createProfileSaver() {
  return sendOnce(
    async (input: Profile) => {
      await CLIENT.request(PATCH_PERSON_POST_REGISTRATION, { input }, 'no-cache');
      return true;
    },
    async ({ firstName, lastName, emailAddress, referralCode }) => {
      const { person, consumer } = await fetchUser();
      const isSaved =
        person.firstName === firstName &&
        person.lastName === lastName &&
        person.emailAddress === emailAddress &&
        isSameCode(consumer?.referralCode, referralCode);
      return isSaved || undefined;
    },
  );
}

export const profileOf = ({ person, consumer }: Pick<SessionUser, 'person' | 'consumer'>) => ({
  firstName: person.firstName ?? '',
  lastName: person.lastName ?? '',
  emailAddress: person.emailAddress ?? '',
  referralCode: consumer?.referralCode ?? '',
});

/** Merges the changes into the latest profile, because the service only takes whole profiles. */
export function createProfileChanger() {
  const save = createProfileSaver();
  return async (changes: Partial<ReturnType<typeof profileOf>>) => {
    const user = await fetchUser();
    return save({ zarUserId: user.id, ...profileOf(user), ...changes });
  };
}
