import { onError } from '@/graphql/errorHandlers';
import { GET_USER_HASH } from '@/graphql/main/session';
import { useQuery } from '@/graphql/useRequest';
import { useAppDispatch } from '@/store';

/** Puts the handle under which the ride service knows the user into the session; no ride is booked without it. */
export function useUserHash() {
  const dispatch = useAppDispatch();
  useQuery(GET_USER_HASH, {
    onCompleted: ({ getUserHash }) => dispatch({ type: 'CREATE_SESSION', payload: { userHash: getUserHash } }),
    onError,
  });
}
