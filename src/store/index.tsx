import type { ReactNode } from 'react';
import { Provider, useDispatch, useSelector } from 'react-redux';
import { applyMiddleware, combineReducers, legacy_createStore as createStore, type Dispatch } from 'redux';
import { type ApplicationAction, application } from './application';
import { type AppServicesAction, appServices } from './appServices';
import { type ConstantsAction, constants } from './constants';
import { type NavAction, nav } from './nav';
import { type SessionAction, session } from './session';
import { storageEffects } from './storageEffects';
import { type SuperAppAction, superApp } from './superApp';
import { type ZarvikDeliveryAction, zarvikDelivery } from './zarvikDelivery';
import { type ZarvikFoodAction, zarvikFood } from './zarvikFood';
import { type ZarvikGoAction, zarvikGo } from './zarvikGo';
import { zarvikLoad } from './zarvikLoad';
import { type ZarvikMallAction, zarvikMall } from './zarvikMall';
import { type ZarvikWalletAction, zarvikWallet } from './zarvikWallet';

const slices = combineReducers({
  application,
  appServices,
  session,
  constants,
  nav,
  zarvikDelivery,
  zarvikFood,
  zarvikWallet,
  zarvikLoad,
  zarvikGo,
  zarvikMall,
  superApp,
});

export type RootState = ReturnType<typeof slices>;

export type AppAction =
  | ApplicationAction
  | AppServicesAction
  | SessionAction
  | ConstantsAction
  | NavAction
  | ZarvikDeliveryAction
  | ZarvikFoodAction
  | ZarvikWalletAction
  | ZarvikGoAction
  | ZarvikMallAction
  | SuperAppAction;

/** Signing out resets everything but the server's settings, which are the same for everybody. */
function rootReducer(state: RootState | undefined, action: AppAction): RootState {
  const remainingState = action.type === 'DESTROY_SESSION' ? { constants: state?.constants } : state;
  return slices(remainingState as RootState, action as never);
}

export const store = createStore(rootReducer, undefined, applyMiddleware(storageEffects));

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<Dispatch<AppAction>>();

export function StoreProvider({ children }: { children: ReactNode }) {
  return <Provider store={store}>{children}</Provider>;
}
