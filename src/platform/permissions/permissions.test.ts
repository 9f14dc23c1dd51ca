import { expect, test, vi } from 'vitest';
import { requestPermission } from './index.ts';

const phone = vi.hoisted(() => ({ granted: false, requestCount: 0 }));
const getPermission = async () => ({ granted: phone.granted, canAskAgain: true });
vi.mock('expo-location', () => ({
  getForegroundPermissionsAsync: getPermission,
  requestForegroundPermissionsAsync() {
    phone.requestCount += 1;
    return getPermission();
  },
}));

test('a granted permission is not requested again, as Android leaves that unanswered in the background', async () => {
  expect(await requestPermission('location')).toBe('denied');
  phone.granted = true;
  expect(await requestPermission('location')).toBe('granted');
  expect(phone.requestCount).toBe(1);
});
