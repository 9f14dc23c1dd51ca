import { useAppNavigation } from '@/common/navigation/hooks';
import { usePrompt } from '@/common/overlay/PromptProvider';
import { LoadErrorUtility } from '@/common/wallet/billsLoadErrors';
import type { RequestError } from '@/graphql/requestError';

/** Reports a refused request as the load screens do: it leads to their home, unless the title is empty. */
export function useTellError() {
  const navigation = useAppNavigation();
  const prompt = usePrompt();
  return (error: RequestError, title?: string) =>
    LoadErrorUtility.StandardErrorHandling({ error, navigation, prompt, title });
}
