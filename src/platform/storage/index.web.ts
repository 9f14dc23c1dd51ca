import { forgiving } from './forgiving';

/** A browser has one store; its tokens are as safe as the browser's profile. */
export const { getItem, setItem, setItemOrFail, removeItem } = forgiving({
  // Windows without storage already refuse to name it.
  getItem: (key) => localStorage.getItem(key),
  setItem: (key, value) => localStorage.setItem(key, value),
  removeItem: (key) => localStorage.removeItem(key),
});
