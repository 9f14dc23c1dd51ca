import { storeUserHash } from '@/common/session/userHash';
import { GET_USER_HASH } from '@/graphql/main/session';
import { useQuery } from '@/graphql/useRequest';

/** Puts the handle under which the ride service knows the user into the session. A ride that lacks it asks for it. */
export function useUserHash() {
  useQuery(GET_USER_HASH, { onCompleted: ({ getUserHash }) => void storeUserHash(getUserHash) });
}
