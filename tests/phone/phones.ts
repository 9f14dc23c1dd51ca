/** The phones that are played, in the points of their screens. */
export const PHONES = {
  /** A small one with three buttons below. Its keyboard stands above them. */
  android: { width: 360, height: 640, statusBar: 24, header: 56, lowerBar: 48, keyboard: 260 },
  /** With a notch, and with a line below to swipe home. Its keyboard covers that line. */
  ios: { width: 393, height: 852, statusBar: 59, header: 44, lowerBar: 34, keyboard: 336 },
};
