import { mayHaveSucceeded, type RequestError } from '@/graphql/requestError';
import { useAppNavigation } from '../navigation/hooks';
import { usePrompt } from '../overlay/usePrompt';
import { type Failure, SERVER_ERROR_MESSAGE } from './errorCases';
import { TransactionUtility } from './walletErrors';

type ErrorPromptOptions = Pick<Failure, 'title' | 'message' | 'onPress' | 'opening'>;

/**
 * Returns a function that shows a failed request in a prompt. `utility` handles the errors of the service: by default
 * the wallet's, or else `BillsErrorUtility` or `LoadErrorUtility`. `opening` only changes the general message of
 * internal errors. The other options only apply if the service rejected the request.
 */
export function useErrorPrompt(utility = TransactionUtility) {
  const navigation = useAppNavigation();
  const prompt = usePrompt();
  return (error: RequestError, { opening, ...rejectionOptions }: ErrorPromptOptions = {}) => {
    // An empty title isn't replaced, because it keeps load's screens open.
    const hasGeneralMessage = mayHaveSucceeded(error) && rejectionOptions.title !== '';
    const texts = hasGeneralMessage ? SERVER_ERROR_MESSAGE : rejectionOptions;
    utility.StandardErrorHandling({ error, navigation, prompt, isPop: false, opening, ...texts });
  };
}
