import { PHONES } from './phones';

const { statusBar, lowerBar } = PHONES[PHONE];

/** What people read or press. The played maps don't place what stands on them. */
const CONTENT = ['[role=button]', '[role=tab]', 'input', 'span'].map((each) => `#root ${each}:not([data-view*=Map] *)`);

/** A line is that much higher than its letters, in points. */
const MARGIN = 6;

/** Fails the walk when something lies under the phone's bars at a touch, and no scrolling brings it out. */
export function watchBars() {
  const check = () => {
    const isTyping = document.getElementById('keyboard')?.offsetHeight;
    if (isTyping) return;
    for (const element of document.querySelectorAll<HTMLElement>(CONTENT.join())) {
      if (isUnderBar(element)) console.error(`[Screen] Under a bar of the phone: "${element.textContent}"`);
    }
  };
  addEventListener('pointerdown', check, true);
}

function isUnderBar(element: HTMLElement): boolean {
  const { left, top, bottom, width, height } = element.getBoundingClientRect();
  const [highest, lowest] = [statusBar - MARGIN, innerHeight - lowerBar + MARGIN];
  // The dim ground of a menu or a sheet can be pressed, and fills the window.
  if ((top >= highest && bottom <= lowest) || height >= innerHeight) return false;
  const [inFront] = document
    .elementsFromPoint(left + width / 2, top + height / 2)
    .filter((each) => each.closest('#root'));
  if (!inFront || !element.contains(inFront)) return false;
  const lists = [...document.querySelectorAll('[data-view$=ScrollView]')].filter((list) => list.contains(element));
  const above = lists.reduce((sum, list) => sum + list.scrollTop, 0);
  const below = lists.reduce((sum, list) => sum + list.scrollHeight - list.clientHeight - list.scrollTop, 0);
  return top + above < highest || bottom - below > lowest;
}
