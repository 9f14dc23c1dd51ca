import { createContext, type ReactNode, useCallback, useContext, useState } from 'react';
import { ZarvikAlertModal, type ZarvikAlertRequest } from './ZarvikAlertModal';

export type { ZarvikAlertRequest } from './ZarvikAlertModal';
export type ShowZarvikAlert = (request: ZarvikAlertRequest) => void;

export const ZarvikAlertContext = createContext<ShowZarvikAlert>(() => {});

/** The app's general dialog: one or two buttons, each with an action. A later one takes the place of an open one. */
export const useZarvikAlert = () => useContext(ZarvikAlertContext);

export function ZarvikAlertProvider({ children }: { children: ReactNode }) {
  const [request, setRequest] = useState<ZarvikAlertRequest | null>(null);
  const show = useCallback<ShowZarvikAlert>((next) => setRequest({ ...next }), []);
  return (
    <ZarvikAlertContext.Provider value={show}>
      {children}
      <ZarvikAlertModal {...request} visible={request !== null} close={() => setRequest(null)} />
    </ZarvikAlertContext.Provider>
  );
}
