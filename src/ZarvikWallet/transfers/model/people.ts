import type { RequestError } from '@/graphql/requestError';
import { fullName, type PersonName } from '@/utils/fullName';

/** "Maria S." */
export const shortName = ({ firstName, lastName }: PersonName) =>
  fullName({ firstName, lastName: lastName && `${lastName[0]}.` });

/** Whether an account wasn't found because the person has no wallet. */
export const isNoWalletError = (error?: RequestError) =>
  Boolean(error?.graphQLErrors.some(({ message }) => message === "Person doesn't registered in zarvikwallet"));
