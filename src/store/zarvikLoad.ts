/** Mobile load keeps nothing that a second screen needs. */
type ZarvikLoadState = Record<string, never>;

const initialState: ZarvikLoadState = {};

export function zarvikLoad(state = initialState): ZarvikLoadState {
  return state;
}
