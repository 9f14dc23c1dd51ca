import type { ServiceAccess } from '@/graphql/auth/session';

/**
 * The services that the user may use, by their index in the server's list. A shorter list replaces only the first ones.
 */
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
