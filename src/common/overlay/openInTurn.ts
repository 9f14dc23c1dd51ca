import { atSignOut } from '@/utils/sessionLife';
import { dropQuestions } from './dropQuestions';
import { processing } from './processing';

/** What an answer leads to opens up to so many milliseconds after its overlay has gone. */
const MOMENT = 300;

let next: (() => void) | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

function goOn() {
  timer = undefined;
  const open = next;
  next = undefined;
  if (!open) return;
  dropQuestions();
  open();
}

processing.subscribe(() => {
  clearTimeout(timer);
  timer = processing.get().length > 0 ? undefined : setTimeout(goOn, MOMENT);
});
atSignOut(() => {
  next = undefined;
});

/**
 * For a push or a link that leads to another screen. While somebody waits for an answer it opens after that one, which
 * may lead on by itself and would else open or close screens on top. Of several, only the newest opens.
 */
export function openInTurn(open: () => void) {
  next = open;
  if (!timer && processing.get().length === 0) goOn();
}
