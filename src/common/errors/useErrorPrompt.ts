import { mayHaveSucceeded, type RequestError } from '@/graphql/requestError';
import { useAppNavigation } from '../navigation/hooks';
import { usePrompt } from '../overlay/usePrompt';
import { type Failure, SERVER_ERROR_MESSAGE } from './errorCases';
import { TransactionUtility } from './walletErrors';

type ErrorPromptOptions = Pick<Failure, 'title' | 'message' | 'onPress' | 'opening'>;

/**
 * Returns a function that shows a failed request in a prompt. By default, this is a request to the wallet. Bills and
 * load pass `BillsErrorUtility` or `LoadErrorUtility`.
 *
 * `opening` only applies to internal errors, and the other options only if the service refused the request.
 *
 * Load also opens its home after a refusal, or an internal error without `opening`, unless the `title` is empty.
 */
export function useErrorPrompt(utility = TransactionUtility) {
  const navigation = useAppNavigation();
  const prompt = usePrompt();
  return (error: RequestError, { opening, ...refusalOptions }: ErrorPromptOptions = {}) => {
    // An empty title is never replaced, because it keeps load's home closed.
    const options = mayHaveSucceeded(error) && refusalOptions.title !== '' ? SERVER_ERROR_MESSAGE : refusalOptions;
    utility.StandardErrorHandling({ error, navigation, prompt, isPop: false, opening, ...options });
  };
}
