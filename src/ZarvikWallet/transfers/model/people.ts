import type { RequestError } from '@/graphql/requestError';

interface Named {
  firstName?: string | null;
  lastName?: string | null;
}

export const fullName = ({ firstName, lastName }: Named) => `${firstName ?? ''} ${lastName ?? ''}`.trim();

/** "Maria S." */
export const shortName = ({ firstName, lastName }: Named) =>
  fullName({ firstName, lastName: lastName && `${lastName[0]}.` });

export const hasNoWallet = (error?: RequestError) =>
  Boolean(error?.graphQLErrors.some(({ message }) => message === "Person doesn't registered in zarvikwallet"));
