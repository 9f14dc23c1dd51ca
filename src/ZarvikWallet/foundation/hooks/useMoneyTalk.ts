import { useShared } from '@/common/hooks/sharedValue';
import { processing } from '@/common/overlay/processing';
import { openAlert, openPrompt, openZarvikAlert } from '@/common/overlay/requests';

/** Whether somebody waits for an answer, or reads a message about their money. Nothing may lead them away meanwhile. */
export function useMoneyTalk(): boolean {
  const shown = [useShared(openAlert), useShared(openPrompt), useShared(openZarvikAlert)];
  return useShared(processing).length > 0 || shown.some((request) => request?.isAboutMoney);
}
