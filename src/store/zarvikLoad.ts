/** Not in use: what the screens of mobile load share is in `ZarvikLoad/model/recipient.ts`. */
type ZarvikLoadState = Record<string, never>;

const initialState: ZarvikLoadState = {};

export function zarvikLoad(state = initialState): ZarvikLoadState {
  return state;
}
