/**
 * The icons wait for their fonts with this package. In Firefox that wait fails, and the icons are never drawn: all
 * fonts stand in one style element, and Firefox loads each of them again when another is added. So this doesn't wait at
 * all. A browser draws the icons again by itself when their font comes.
 */
export default class FontObserver {
  load = async () => {};
}
