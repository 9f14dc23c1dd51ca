export { setBackgroundInterval, setBackgroundTimeout } from './timers';

/** A hidden page runs on by itself, only slower. */
export async function keepRunning(_on: boolean): Promise<void> {}
