import { useAppNavigation } from '@/common/navigation/hooks';
import { usePrompt } from '@/common/overlay/PromptProvider';
import { TransactionUtility } from '@/common/wallet/errorHandling';
import type { RequestError } from '@/graphql/requestError';

type Wording = Omit<Parameters<typeof TransactionUtility.StandardErrorHandling>[0], 'error' | 'navigation'>;

/** Tells of a failed request in the wallet's way. The screen stays, unless `isPop` says otherwise. */
export function useTellFailure() {
  const navigation = useAppNavigation();
  const prompt = usePrompt();
  return (error: RequestError, wording?: Wording) =>
    TransactionUtility.StandardErrorHandling({ error, navigation, prompt, isPop: false, ...wording });
}
