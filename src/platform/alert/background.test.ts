import { beforeEach, expect, test, vi } from 'vitest';
import { Alert } from './index.ts';

interface ShownAlert {
  text: string;
  press: () => void;
  dismiss: () => void;
}

/** A phone drops alerts while the app is in the background. The app is notified of its new state a moment later. */
const phone = vi.hoisted(() => ({
  isAppVisible: true,
  shownAlerts: [] as ShownAlert[],
  listeners: new Set<(state: string) => void>(),
}));
vi.mock('react-native', () => ({
  AppState: {
    currentState: 'active',
    addEventListener(_: string, listener: (state: string) => void) {
      phone.listeners.add(listener);
      return { remove: () => phone.listeners.delete(listener) };
    },
  },
  Alert: {
    alert(_: string, text: string, [button]: [{ onPress: () => void }], { onDismiss }: { onDismiss: () => void }) {
      if (!phone.isAppVisible) return;
      const remove = () => phone.shownAlerts.splice(phone.shownAlerts.indexOf(alert), 1);
      const alert = { text, press: () => remove() && button.onPress(), dismiss: () => remove() && onDismiss() };
      phone.shownAlerts.push(alert);
    },
  },
}));

async function sendAppState(state: string) {
  const { AppState } = await import('react-native');
  Object.assign(AppState, { currentState: state });
  for (const listener of [...phone.listeners]) listener(state);
}

async function goToBackground() {
  phone.isAppVisible = false;
  await sendAppState('background');
}

async function returnToForeground() {
  phone.isAppVisible = true;
  await sendAppState('active');
}

/** Presses the button of each alert until none is left, and returns their texts. */
function pressAllAlerts() {
  const texts: string[] = [];
  for (let first = phone.shownAlerts[0]; first; first = phone.shownAlerts[0]) {
    texts.push(phone.shownAlerts.map(({ text }) => text).join(' over '));
    first.press();
  }
  return texts;
}

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

test.each<[string, () => Promise<void> | void]>([
  [
    'opens in the background',
    async () => {
      await goToBackground();
      Alert.alert('', 'first');
    },
  ],
  [
    'opens in the background before the app is notified that it is there',
    async () => {
      phone.isAppVisible = false;
      Alert.alert('', 'first');
      await goToBackground();
    },
  ],
  [
    'opens in the background while rendering delays the notification',
    async () => {
      phone.isAppVisible = false;
      Alert.alert('', 'first');
      vi.setSystemTime(Date.now() + 2000);
      await goToBackground();
    },
  ],
  [
    'is dropped a second time, as the user returns only for a moment',
    async () => {
      phone.isAppVisible = false;
      Alert.alert('', 'first');
      await goToBackground();
      vi.advanceTimersByTime(200);
      await sendAppState('active');
      vi.advanceTimersByTime(200);
      await goToBackground();
    },
  ],
  [
    'is still open when the user goes to another app',
    async () => {
      Alert.alert('', 'first');
      vi.advanceTimersByTime(5000);
      await goToBackground();
    },
  ],
  [
    "is closed by Android, together with the app's window",
    async () => {
      Alert.alert('', 'first');
      vi.advanceTimersByTime(5000);
      await goToBackground();
      phone.shownAlerts[0]!.dismiss();
    },
  ],
])('an alert that %s is shown until its button is pressed, and then the next one', async (_, openFirstAlert) => {
  await openFirstAlert();
  Alert.alert('', 'second');
  await returnToForeground();
  expect(pressAllAlerts()).toEqual(['first', 'second']);
  await goToBackground();
  await returnToForeground();
  expect(phone.shownAlerts).toEqual([]);
});
