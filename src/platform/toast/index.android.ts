import { ToastAndroid } from 'react-native';
import type { ToastDuration } from './types';

export type { ToastDuration } from './types';

export function showToast(text: string, duration: ToastDuration = 'short'): void {
  ToastAndroid.show(text, duration === 'long' ? ToastAndroid.LONG : ToastAndroid.SHORT);
}

export function ToastHost() {
  return null;
}
