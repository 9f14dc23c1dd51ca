import { backInAlert } from './Alert';
import { addBackHandler, type BackPressHandler, runBackHandlers } from './backHandlers';

/**
 * How many entries of the browser's history the app keeps below itself. Each press of the browser's back button
 * uses one up. Browsers let pages add entries that count only while the person touches the page, so a few are
 * kept in store.
 */
const STORE = 3;

const KEY = 'zarvikBack';

const BackHandler = {
  addEventListener: (_event: 'hardwareBackPress', handler: BackPressHandler) => ({ remove: addBackHandler(handler) }),
  exitApp: leave,
};

export default BackHandler;

const hasHistory = typeof history !== 'undefined';
/** How many entries of our own lie below the present one, with it. */
let depth = depthOf(hasHistory ? history.state : null);
/** How long the history was when the last entry was ours: whatever it has grown by since, a frame has added. */
let length = hasHistory ? history.length : 0;
/**
 * A frame's pages stay in the history below ours when the frame has gone, and a press that only goes from one of them
 * to the next is told to nobody. So the store begins anew above them, at this depth.
 */
let floor = 0;
/** How many such entries there are: `leave` has to go past them too. */
let framePages = 0;

function depthOf(state: unknown): number {
  return (state as { [KEY]?: number } | null)?.[KEY] ?? 0;
}

// The address stays as it is: routes and their parameters are nobody else's business.
const addEntry = () => history.pushState({ [KEY]: ++depth }, '');

/** Whoever takes a frame away calls it too, so that the very next press of back counts. */
export function fillStore() {
  if (history.length > length && !document.querySelector('iframe')) {
    addEntry();
    // Those that lay ahead went with the new entry.
    const below = history.length - length - 1;
    if (below > 0) {
      floor = depth - 1;
      framePages += below;
    }
  }
  while (depth < floor + STORE) addEntry();
  if (!document.querySelector('iframe')) length = history.length;
}

function leave() {
  history.go(-depth - framePages - 1);
}

let unanswered = false;

/** Gives the press to an open alert or modal, else to the app; false when nobody wants it. */
function pressBack(): boolean {
  if (backInAlert()) return true;
  unanswered = false;
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
  return !unanswered;
}

/** Open modals close on this key and keep it to themselves; what arrives here is the app's. */
function onKeyUp({ key, isTrusted }: KeyboardEvent) {
  if (key !== 'Escape') return;
  const field = document.activeElement;
  // As on a phone, the first press only puts the keyboard away.
  if (isTrusted && (field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement)) field.blur();
  else unanswered = !runBackHandlers();
}

function onPopState({ state }: PopStateEvent) {
  const before = depth;
  depth = depthOf(state);
  if (depth >= before) return;
  if (!pressBack()) leave();
  else if (depth <= floor) fillStore();
}

if (typeof window !== 'undefined') {
  window.addEventListener('keyup', onKeyUp);
  window.addEventListener('popstate', onPopState);
  window.addEventListener('click', fillStore, true);
  window.addEventListener('keydown', fillStore, true);
}
