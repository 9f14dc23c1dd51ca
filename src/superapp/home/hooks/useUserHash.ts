import { storeUserHash } from '@/common/session/userHash';
import { onError } from '@/graphql/errorHandlers';
import { GET_USER_HASH } from '@/graphql/main/session';
import { useQuery } from '@/graphql/useRequest';

/** Puts the handle under which the ride service knows the user into the session; no ride is booked without it. */
export function useUserHash() {
  useQuery(GET_USER_HASH, {
    onCompleted: ({ getUserHash }) => void storeUserHash(getUserHash),
    onError,
  });
}
