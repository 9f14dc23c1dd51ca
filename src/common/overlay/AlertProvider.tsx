import { createContext, type ReactNode, useCallback, useContext, useState } from 'react';
import { AlertModal } from './AlertModal';
import { StoreOverlays } from './StoreOverlays';

export interface AlertRequest {
  title?: string;
  message?: string;
  buttonLabel?: string;
  /** Only the first entry's label is used. */
  actionButtons?: readonly { buttonLabel: string }[];
}

export type ShowAlert = (request: AlertRequest) => void;

export const AlertContext = createContext<ShowAlert>(() => {});

/** Shows a message over the whole app until its button is pressed. A later one takes the place of an open one. */
export const useAlert = () => useContext(AlertContext);

export function AlertProvider({ children }: { children: ReactNode }) {
  const [request, setRequest] = useState<AlertRequest | null>(null);
  const show = useCallback<ShowAlert>((next) => setRequest({ ...next }), []);
  return (
    <>
      <AlertContext.Provider value={show}>{children}</AlertContext.Provider>
      <StoreOverlays />
      <AlertModal visible={request !== null} {...request} close={() => setRequest(null)} />
    </>
  );
}
