import { withinSession } from './sessionLife';

export const pause = (delay: number) => new Promise<void>((resolve) => setTimeout(resolve, delay));

const PATIENCE = 10_000;

/**
 * For a question that only helps, or for which people have waited before: nothing when it fails or takes too long. Like
 * every request it never ends after a sign-out, or what follows would speak to whoever is there then.
 */
export function withPatience<Answer>(question: Promise<Answer>): Promise<Answer | undefined> {
  return withinSession(Promise.race([question.catch(() => undefined), pause(PATIENCE).then(() => undefined)]));
}

/** For an effect that asks something: gives the function after which the answer no longer counts. */
export function onceAnswered<Answer>(question: Promise<Answer>, onAnswer: (answer: Answer) => unknown): () => void {
  let isWanted = true;
  question.then((answer) => isWanted && onAnswer(answer));
  return () => {
    isWanted = false;
  };
}

/** What one screen has put off until later. Once it has ended, nothing follows. */
export function createWaits() {
  const timers = new Set<ReturnType<typeof setTimeout>>();
  let hasEnded = false;

  /** Calls off all that is still to come. */
  function drop() {
    for (const timer of timers) clearTimeout(timer);
    timers.clear();
  }

  return {
    drop,
    /** Gives the function that calls it off. */
    after(delay: number, goOn: () => void): () => void {
      if (hasEnded) return () => {};
      const timer = setTimeout(() => {
        timers.delete(timer);
        goOn();
      }, delay);
      timers.add(timer);
      return () => {
        clearTimeout(timer);
        timers.delete(timer);
      };
    },
    /** For a screen that opens: gives the function that ends all its waits. */
    begin() {
      hasEnded = false;
      return () => {
        hasEnded = true;
        drop();
      };
    },
  };
}
