/** A wheel turns in many small steps. At the list's end they count as one gesture for this long, in milliseconds. */
const GESTURE_TIME = 300;

interface ListEndSettings {
  loadMore: () => void;
  /** Asks each time that the end is reached. */
  isEager: boolean;
}

/**
 * Decides when a list asks for its next page: once for each fling. A wheel, or a page too short to scroll, never
 * flings, so a gesture that begins at the end counts as one.
 */
export function watchListEnd({ loadMore, isEager }: ListEndSettings) {
  const threshold = isEager ? 0.02 : 0.01;
  const measures = { offset: 0, content: 0, visible: 0 };
  let hasAsked = false;
  let lastAsked = Number.NEGATIVE_INFINITY;

  const isAtEnd = ({ offset, content, visible } = measures) => content - offset - visible <= visible * threshold;

  function ask() {
    hasAsked = true;
    lastAsked = performance.now();
    loadMore();
  }

  function gesture() {
    if (isAtEnd() && performance.now() - lastAsked >= GESTURE_TIME) ask();
  }

  return {
    threshold,
    measure: (changes: Partial<typeof measures>) => void Object.assign(measures, changes),
    reached() {
      if (isEager || !hasAsked) ask();
    },
    fling() {
      hasAsked = false;
      // The drag before it may have reached the end already, and the list says so only once.
      gesture();
    },
    gesture,
  };
}
