/** The server's settings by key, all of them texts. */
type ConstantsState = Record<string, string>;

export type ConstantsAction = { type: 'SET_CONSTANTS'; payload: ConstantsState };

export function constants(state: ConstantsState = {}, action: ConstantsAction): ConstantsState {
  switch (action.type) {
    case 'SET_CONSTANTS':
      return { ...state, ...action.payload };
    default:
      return state;
  }
}
