/**
 * Icon fonts are waited for with this. All of them stand in one style element, so Firefox starts each one afresh when
 * the next is added, and the wait for the first would fail: its icons would never be drawn. Nobody has to wait, since a
 * browser draws a text again when its font comes.
 */
export default class FontObserver {
  load = async () => {};
}
