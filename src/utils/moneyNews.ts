import { atSignOut } from './sessionLife';

let isUnread = false;
let waiting: (() => void)[] = [];
atSignOut(() => {
  isUnread = false;
  waiting = [];
});

/** What tells somebody of their money stays until it has been read, whatever else there is to tell meanwhile. */
export const moneyNews = {
  isUnread: () => isUnread,

  /** Tells it at once, or else when the news has been read. */
  afterwards(tell: () => void) {
    if (isUnread) waiting.push(tell);
    else tell();
  },

  open() {
    isUnread = true;
  },

  close() {
    isUnread = false;
    while (!isUnread && waiting.length > 0) waiting.shift()!();
  },
};
