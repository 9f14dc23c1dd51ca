/** What a walk can make hard for the played phones, as in `hardships.locationIsOff = true`. */
export const hardships = {
  nextPhotoFails: false,
  /** There is no room for another file. */
  isFull: false,
  locationIsOff: false,
  /** How long the phone looks for its position, in milliseconds. */
  findsItselfAfter: 0,
};

Object.assign(window, { hardships });
