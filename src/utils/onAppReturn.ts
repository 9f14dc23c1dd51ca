import { AppState } from 'react-native';

let isRunning = false;

/** Whether what runs now was begun by the app's return, and not by a person. */
export const isAppReturning = () => isRunning;

/** For all that a callback of the return may wait for before it asks something: what comes after `work` still counts. */
export function throughAppReturn<Result>(work: Promise<Result>): Promise<Result> {
  if (!isRunning) return work;
  return work.finally(() => {
    isRunning = true;
    // Whoever waits for `work` goes on before any timer.
    setTimeout(() => {
      isRunning = false;
    });
  });
}

/** Runs each time the app comes back to the front: from behind another app, or with the phone out of its sleep. */
export function onAppReturn(run: () => unknown): () => void {
  let wasAway = AppState.currentState === 'background';
  const changes = AppState.addEventListener('change', (state) => {
    // Neither the control centre nor a call that rings takes the app away.
    if (state === 'background') wasAway = true;
    if (state !== 'active' || !wasAway) return;
    wasAway = false;
    isRunning = true;
    try {
      run();
    } finally {
      isRunning = false;
    }
  });
  return () => changes?.remove();
}
