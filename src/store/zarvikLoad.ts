/** Empty, because no screen of mobile load needs anything from another one. */
type ZarvikLoadState = Record<string, never>;

const initialState: ZarvikLoadState = {};

export function zarvikLoad(state = initialState): ZarvikLoadState {
  return state;
}
