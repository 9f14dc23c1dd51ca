import type { ServiceAccess } from '@/graphql/auth/session';

/** The services that the person may use, by their place in the server's list; `Object.values` keeps the order. */
type AppServicesState = Record<string, ServiceAccess>;

export type AppServicesAction = { type: 'SET_APP_SERVICES'; payload: readonly ServiceAccess[] };

export function appServices(state: AppServicesState = {}, action: AppServicesAction): AppServicesState {
  switch (action.type) {
    case 'SET_APP_SERVICES':
      return { ...state, ...Object.fromEntries(action.payload.entries()) };
    default:
      return state;
  }
}
