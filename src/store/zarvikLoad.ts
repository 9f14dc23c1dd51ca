/** Mobile load keeps nothing that a second screen needs. */
export type ZarvikLoadState = Record<string, never>;

const initialState: ZarvikLoadState = {};

export function zarvikLoad(state = initialState): ZarvikLoadState {
  return state;
}
