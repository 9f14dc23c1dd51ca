import { useAppNavigation } from '@/common/navigation/hooks';
import { usePrompt } from '@/common/overlay/PromptProvider';
import { BillsErrorUtility } from '@/common/wallet/billsLoadErrors';
import type { RequestError } from '@/graphql/requestError';

/** Reports a refused request as the bills screens do. */
export function useTellError() {
  const navigation = useAppNavigation();
  const prompt = usePrompt();
  return (error: RequestError, title?: string) =>
    BillsErrorUtility.StandardErrorHandling({ error, navigation, prompt, title });
}
