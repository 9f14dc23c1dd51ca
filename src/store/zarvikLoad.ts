/** Empty, because the screens of mobile load share no data. */
type ZarvikLoadState = Record<string, never>;

const initialState: ZarvikLoadState = {};

export function zarvikLoad(state = initialState): ZarvikLoadState {
  return state;
}
