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

let depth = depthOf(typeof history === 'undefined' ? null : history.state);

function depthOf(state: unknown): number {
  return (state as { [KEY]?: number } | null)?.[KEY] ?? 0;
}

function fillStore() {
  // The address stays as it is: routes and their parameters are nobody else's business.
  while (depth < STORE) history.pushState({ [KEY]: ++depth }, '');
}

function leave() {
  history.go(-depth - 1);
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
  else if (depth === 0) fillStore();
}

if (typeof window !== 'undefined') {
  window.addEventListener('keyup', onKeyUp);
  window.addEventListener('popstate', onPopState);
  window.addEventListener('click', fillStore, true);
  window.addEventListener('keydown', fillStore, true);
}
