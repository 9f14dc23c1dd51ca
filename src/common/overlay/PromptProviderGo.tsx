import type { ReactNode } from 'react';
import { useShared } from '../hooks/sharedValue';
import { Dialog } from '../kit/DialogCard';
import { SUPER_APP_THEME } from '../theme/superApp';
import { type GoPromptRequest, openGoPrompt } from './requests';

const { COLOR, FONT_FAMILY } = SUPER_APP_THEME;

type ShowGoPrompt = (request: GoPromptRequest) => void;

/** For code outside screens, such as the handlers of failed requests. */
export const showGoPrompt: ShowGoPrompt = openGoPrompt.set;

export function PromptProviderGo({ children }: { children: ReactNode }) {
  return (
    <>
      {children}
      <GoPrompt />
    </>
  );
}

function GoPrompt() {
  const request = useShared(openGoPrompt);
  return <ErrorModal message="" {...request} visible={request !== null} close={() => openGoPrompt.set(null)} />;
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
