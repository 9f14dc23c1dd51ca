import { createContext, type ReactNode, useContext } from 'react';
import { useShared } from '../hooks/sharedValue';
import { PromptModal } from './PromptModal';
import { answerPrompt, openPrompt, type PromptRequest } from './requests';

export type { PromptRequest } from './requests';

type ShowPrompt = (request: PromptRequest) => void;

export const PromptProviderContext = createContext<ShowPrompt>(openPrompt.set);

/** Tells how something ended, with a button that can lead on. */
export const usePrompt = () => useContext(PromptProviderContext);

export function PromptProvider({ children }: { children: ReactNode }) {
  return (
    <PromptProviderContext.Provider value={openPrompt.set}>
      {children}
      <Prompt />
    </PromptProviderContext.Provider>
  );
}

function Prompt() {
  const request = useShared(openPrompt);
  return (
    <PromptModal
      {...request}
      visible={request !== null}
      setVisible={() => openPrompt.set(null)}
      onPress={answerPrompt}
    />
  );
}
