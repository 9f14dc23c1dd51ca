import { currentGoPrompt, type GoPromptRequest } from '@/common/overlay/dialogRequests';

/** Returns the function that opens the prompt of the ride screens. */
export const useAlertGO = (): ((request: GoPromptRequest) => void) => currentGoPrompt.set;
