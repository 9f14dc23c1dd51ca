import { BY_HAND, steadyNow } from './steadyNow';

/** How far the services' clocks are ahead of this phone's, in milliseconds. */
let ahead = 0;
let lastHeard = 0;
const listeners = new Set<() => void>();

/**
 * The time by the services' clocks. Many phones' own are set by hand, so whatever is compared with the services' times,
 * sent to them, shown beside them or kept over days takes this one. Before their first answer it is the phone's.
 */
export const serviceTime = () => Date.now() + ahead;

/**
 * How long ago a moment of the services' time was, as far as their answers have told: for what must not be forgotten too
 * early. Of the time since the last answer nobody knows whether the phone slept, or its clock was set.
 */
export const passedSince = (moment: number) => lastHeard - moment;

/** Runs whenever it turns out that the phone's clock is wrong, or was set, until the returned function is called. */
export function onServiceTimeSet(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * To be told with each answer. Its `date` was written at some moment since `sentAt`, by `steadyNow`, so one that was long
 * under way says little, and changes only what can't be true. By less than a minute clocks differ anyway.
 */
export function hearServiceTime(date: string | null, sentAt: number) {
  const now = Date.now();
  const written = Date.parse(date ?? '');
  const [least, most] = [written - now, written + 1000 - now + steadyNow() - sentAt];
  const isWrong = ahead < least - BY_HAND || ahead > most + BY_HAND;
  if (isWrong) ahead = Math.round((least + most) / 2);
  // Not by the phone's clock: somebody may have set that while the answer was under way.
  lastHeard = written || now + ahead;
  if (isWrong) for (const listener of listeners) listener();
}
