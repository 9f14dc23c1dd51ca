import { useShared } from '@/common/hooks/sharedValue';
import { processing } from '@/common/overlay/processing';
import { openAlert, openPrompt, openZarvikAlert } from '@/common/overlay/requests';

/** Whether somebody waits for the end of what they have sent, or reads of their money. What leads them away comes later. */
export function useMoneyTalk(): boolean {
  const shown = [useShared(openAlert), useShared(openPrompt), useShared(openZarvikAlert)];
  return useShared(processing).length > 0 || shown.some((request) => request?.isAboutMoney);
}
