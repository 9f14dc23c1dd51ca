import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { Dialog } from '../parts/DialogCard';
import { SUPER_APP_THEME } from '../theme/superApp';

const { COLOR, FONT_FAMILY } = SUPER_APP_THEME;

export interface GoPromptRequest {
  title?: string;
  message: string;
}

export type ShowGoPrompt = (request: GoPromptRequest) => void;

/** The provider's own function while it is mounted. */
let show: ShowGoPrompt = () => {};

/** For code outside screens, such as the handlers of failed requests. */
export const showGoPrompt: ShowGoPrompt = (request) => show(request);

const PromptProviderContext = createContext<ShowGoPrompt>(showGoPrompt);

/** The prompt of the ride screens. A later one takes the place of an open one. */
export const useAlertGO = () => useContext(PromptProviderContext);

export function PromptProviderGo({ children }: { children: ReactNode }) {
  const [request, setRequest] = useState<GoPromptRequest | null>(null);
  useEffect(() => {
    show = (next) => setRequest({ ...next });
    return () => {
      show = () => {};
    };
  }, []);
  return (
    <PromptProviderContext.Provider value={showGoPrompt}>
      {children}
      <ErrorModal
        {...request}
        message={request?.message ?? ''}
        visible={request !== null}
        close={() => setRequest(null)}
      />
    </PromptProviderContext.Provider>
  );
}

interface ErrorModalProps extends GoPromptRequest {
  visible: boolean;
  close: () => void;
}

export function ErrorModal({ visible, close, title, message }: ErrorModalProps) {
  return (
    <Dialog
      visible={visible}
      picture={require('@/assets/images/warning.png')}
      title={title}
      titleStyle={{ color: COLOR.YELLOW, fontFamily: FONT_FAMILY.SEMI_BOLD, marginBottom: 6 }}
      message={message}
      messageStyle={{ color: '#000000', marginTop: title ? 0 : 20 }}
      buttons={[{ label: 'OK', onPress: close, delay: 0 }]}
    />
  );
}
