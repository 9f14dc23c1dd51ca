import { createContext, type ReactNode, useContext } from 'react';
import { useShared } from '../hooks/sharedValue';
import { AlertModal } from './AlertModal';
import { type AlertRequest, openAlert } from './requests';
import { StoreOverlays } from './StoreOverlays';

export type ShowAlert = (request: AlertRequest) => void;

export const AlertContext = createContext<ShowAlert>(openAlert.set);

/** Shows a message over the whole app until its button is pressed. */
export const useAlert = () => useContext(AlertContext);

export function AlertProvider({ children }: { children: ReactNode }) {
  return (
    <>
      <AlertContext.Provider value={openAlert.set}>{children}</AlertContext.Provider>
      <StoreOverlays />
      <Alert />
    </>
  );
}

function Alert() {
  const request = useShared(openAlert);
  return <AlertModal {...request} visible={request !== null} close={() => openAlert.set(null)} />;
}
