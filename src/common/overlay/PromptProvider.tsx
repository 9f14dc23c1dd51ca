import { createContext, type ReactNode, useCallback, useContext, useState } from 'react';
import { PromptModal, type PromptType } from './PromptModal';

export interface PromptRequest {
  type?: PromptType;
  title?: string;
  message?: string;
  /** "ZARVIKWALLET" gives the wallet's look, anything else the general one. */
  event?: string;
  /** Runs after the prompt's button has closed it; not when the phone's back button did. */
  onPress?: () => void;
}

export type ShowPrompt = (request: PromptRequest) => void;

export const PromptProviderContext = createContext<ShowPrompt>(() => {});

/** Tells how something ended, with a button that can lead on. A later prompt takes the place of an open one. */
export const usePrompt = () => useContext(PromptProviderContext);

export function PromptProvider({ children }: { children: ReactNode }) {
  const [request, setRequest] = useState<PromptRequest | null>(null);
  const show = useCallback<ShowPrompt>((next) => setRequest({ ...next }), []);
  const close = () => setRequest(null);
  return (
    <PromptProviderContext.Provider value={show}>
      {children}
      <PromptModal
        {...request}
        visible={request !== null}
        setVisible={close}
        onPress={() => closeThenRun(close, request?.onPress)}
      />
    </PromptProviderContext.Provider>
  );
}

/** In this order, the follow-up step may open a prompt of its own. */
export function closeThenRun(close: () => void, step?: () => void) {
  close();
  step?.();
}
