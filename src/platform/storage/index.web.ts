/**
 * A browser has one store; its tokens are as safe as the browser's profile. Private windows and full disks
 * refuse it: the app then goes on with what it remembers until the page closes.
 */
const remembered = new Map<string, string | null>();

export async function getItem(key: string): Promise<string | null> {
  const kept = remembered.get(key);
  if (kept !== undefined) return kept;
  try {
    return localStorage.getItem(key);
  } catch {
    return null;
  }
}

export async function setItem(key: string, value: string): Promise<void> {
  try {
    localStorage.setItem(key, value);
    remembered.delete(key);
  } catch {
    remembered.set(key, value);
  }
}

export async function removeItem(key: string): Promise<void> {
  remembered.delete(key);
  try {
    localStorage.removeItem(key);
  } catch {
    remembered.set(key, null);
  }
}
