import { showGoPrompt } from '@/common/overlay/PromptProviderGo';

/** The prompt of the ride screens. */
export const useAlertGO = () => showGoPrompt;
