import { createContext, type ReactNode, useContext } from 'react';
import { useShared } from '../hooks/sharedValue';
import { openZarvikAlert, type ZarvikAlertRequest } from './requests';
import { ZarvikAlertModal } from './ZarvikAlertModal';

export type { ZarvikAlertRequest } from './requests';
export type ShowZarvikAlert = (request: ZarvikAlertRequest) => void;

export const ZarvikAlertContext = createContext<ShowZarvikAlert>(openZarvikAlert.set);

/** The app's general dialog: one or two buttons, each with an action. */
export const useZarvikAlert = () => useContext(ZarvikAlertContext);

export function ZarvikAlertProvider({ children }: { children: ReactNode }) {
  return (
    <ZarvikAlertContext.Provider value={openZarvikAlert.set}>
      {children}
      <ZarvikAlert />
    </ZarvikAlertContext.Provider>
  );
}

function ZarvikAlert() {
  const request = useShared(openZarvikAlert);
  return <ZarvikAlertModal {...request} visible={request !== null} />;
}
