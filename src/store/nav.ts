/** Not in use: nothing sets or reads this. */
interface NavState {
  authenticated: boolean;
  unauthenticated: boolean;
  postRegistration: boolean;
}

export type NavAction = {
  type: 'SET_AUTHENTICATED' | 'SET_UNAUTHENTICATED' | 'SET_POST_REGISTRATION';
  payload: { show: boolean };
};

const initialState: NavState = { authenticated: true, unauthenticated: true, postRegistration: true };

export function nav(state = initialState, action: NavAction): NavState {
  switch (action.type) {
    case 'SET_AUTHENTICATED':
      return { ...state, authenticated: action.payload.show };
    case 'SET_UNAUTHENTICATED':
      return { ...state, unauthenticated: action.payload.show };
    case 'SET_POST_REGISTRATION':
      return { ...state, postRegistration: action.payload.show };
    default:
      return state;
  }
}
