interface ApplicationState {
  /** Not in use: nothing sets or reads this. */
  loading: boolean;
  /** The timer of the rider's position log runs. It runs until the sign-out, but logs only while they are online. */
  backgroundLocation: boolean;
}

export type ApplicationAction =
  | { type: 'START_LOADING' }
  | { type: 'FINISH_LOADING' }
  | { type: 'START_BACKGROUND_LOCATION' }
  | { type: 'END_BACKGROUND_LOCATION' };

const initialState: ApplicationState = { loading: false, backgroundLocation: false };

export function application(state = initialState, action: ApplicationAction): ApplicationState {
  switch (action.type) {
    case 'START_LOADING':
      return { ...state, loading: true };
    case 'FINISH_LOADING':
      return { ...state, loading: false };
    case 'START_BACKGROUND_LOCATION':
      return { ...state, backgroundLocation: true };
    case 'END_BACKGROUND_LOCATION':
      return { ...state, backgroundLocation: false };
    default:
      return state;
  }
}
