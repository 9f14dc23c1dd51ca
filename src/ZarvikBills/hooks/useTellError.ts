import { useAppNavigation } from '@/common/navigation/hooks';
import { usePrompt } from '@/common/overlay/PromptProvider';
import { BillsErrorUtility } from '@/common/wallet/billsLoadErrors';
import { BROKEN } from '@/common/wallet/errorCases';
import { mayBeDone, type RequestError } from '@/graphql/requestError';

/** Reports a failed request as the bills screens do. The title is for a refusal, not for a service that broke at work. */
export function useTellError() {
  const navigation = useAppNavigation();
  const prompt = usePrompt();
  return (error: RequestError, title?: string) =>
    BillsErrorUtility.StandardErrorHandling({ error, navigation, prompt, ...(mayBeDone(error) ? BROKEN : { title }) });
}
