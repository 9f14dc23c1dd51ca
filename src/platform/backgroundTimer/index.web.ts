export { setBackgroundInterval, setBackgroundTimeout } from './timers';

/** Does nothing: a hidden page keeps running anyway, only slower. */
export async function keepRunning(_enabled: boolean): Promise<void> {}
