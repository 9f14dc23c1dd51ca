import { handleBackInAlert } from '../alert/index.web';
import { addBackHandler, type BackPressHandler, runBackHandlers } from './backHandlers';

/**
 * How many spare entries the app keeps in the browser's history. Each press of the back button uses up one of them.
 * They are refilled at each touch, because browsers skip entries that a page adds at other times.
 */
const HISTORY_BUFFER = 3;

const KEY = 'zarvikBack';

const BackHandler = {
  addEventListener: (_event: 'hardwareBackPress', handler: BackPressHandler) => ({ remove: addBackHandler(handler) }),
  exitApp,
};

export default BackHandler;

const hasHistory = typeof history !== 'undefined';
/** How many entries of the history are the app's own, up to the current one. */
let depth = depthOf(hasHistory ? history.state : null);
/** The length of the history after the last refill. If it is longer now, an iframe has added pages. */
let lastHistoryLength = hasHistory ? history.length : 0;
/**
 * The spare entries are above this depth. The pages of an iframe stay in the history after it has closed, and the app
 * isn't notified of a back press that only moves between them. So the spare entries have to be above those pages.
 */
let bufferStart = 0;
/** How many pages of closed iframes are in the history. `exitApp` has to skip them too. */
let framePageCount = 0;

function depthOf(state: unknown): number {
  return (state as { [KEY]?: number } | null)?.[KEY] ?? 0;
}

// The page's URL doesn't change, as routes and their parameters are private.
const addHistoryEntry = () => history.pushState({ [KEY]: ++depth }, '');

/** Adds missing spare entries. Call this when an iframe is removed, so that the next back press reaches the app. */
export function fillHistoryBuffer() {
  if (history.length > lastHistoryLength && !document.querySelector('iframe')) {
    addHistoryEntry();
    // The new entry has replaced those that a forward press would open. The remaining pages of the iframe are below it.
    const framePagesBelow = history.length - lastHistoryLength - 1;
    if (framePagesBelow > 0) {
      bufferStart = depth - 1;
      framePageCount += framePagesBelow;
    }
  }
  while (depth < bufferStart + HISTORY_BUFFER) addHistoryEntry();
  if (!document.querySelector('iframe')) lastHistoryLength = history.length;
}

function exitApp() {
  history.go(-depth - framePageCount - 1);
}

let isUnhandled = false;

/** Passes a back press to an open alert or modal, or else to the app. Returns false if nothing handles it. */
function handleBackPress(): boolean {
  if (handleBackInAlert()) return true;
  isUnhandled = false;
  // Unless a modal is open, `onKeyUp` receives this event at once and sets `isUnhandled`.
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
  return !isUnhandled;
}

/** Treats Escape as a back press. An open modal closes on this key and stops the event, so it doesn't arrive here. */
function onKeyUp({ key, isTrusted }: KeyboardEvent) {
  if (key !== 'Escape') return;
  const field = document.activeElement;
  // As on a phone, the first press only closes the keyboard, and the next one goes back.
  if (isTrusted && (field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement)) field.blur();
  else isUnhandled = !runBackHandlers();
}

function onPopState({ state }: PopStateEvent) {
  const previous = depth;
  depth = depthOf(state);
  if (depth >= previous) return;
  if (!handleBackPress()) exitApp();
  // No spare entry is left. Browsers may skip the new ones until the next touch, but without them the next back press
  // would leave the app.
  else if (depth <= bufferStart) fillHistoryBuffer();
}

if (typeof window !== 'undefined') {
  window.addEventListener('keyup', onKeyUp);
  window.addEventListener('popstate', onPopState);
  window.addEventListener('click', fillHistoryBuffer, true);
  window.addEventListener('keydown', fillHistoryBuffer, true);
}
