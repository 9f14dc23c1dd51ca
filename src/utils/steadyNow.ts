/** Phones correct their clocks by less themselves. */
export const BY_HAND = 60_000;

let last = 0;
let lag = 0;
let setBackAt = 0;

/**
 * For whatever measures how long something takes. It follows the phone's clock, which also goes on while the phone
 * sleeps, but when that is set back it stands still for a moment: otherwise a wait would grow by hours.
 */
export function steadyNow(): number {
  const now = Date.now();
  if (last - now > BY_HAND) setBackAt = last + lag;
  lag += Math.max(0, last - now);
  last = now;
  return now + lag;
}

/** When somebody last set the clock back. How much time had passed until then, nobody can tell. */
export const lastSetBack = () => setBackAt;
