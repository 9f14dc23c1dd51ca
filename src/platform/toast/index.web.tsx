import { TOAST_DURATIONS, type ToastDuration } from './types';

export type { ToastDuration } from './types';

const STYLES =
  'position:fixed;left:0;right:0;bottom:96px;width:fit-content;max-width:78%;margin:auto;z-index:2147483647;' +
  'box-sizing:border-box;' +
  'padding:12px 20px;border-radius:22px;background:rgba(34,34,34,.92);color:#fff;text-align:center;' +
  'font:13px FiraSans-Regular,sans-serif;pointer-events:none;transition:opacity .25s';

let lastToast: HTMLElement | undefined;

export function showToast(text: string, duration: ToastDuration = 'short'): void {
  lastToast?.remove();
  const toast = document.createElement('div');
  toast.setAttribute('role', 'status');
  toast.style.cssText = STYLES;
  toast.textContent = text;
  document.body.append(toast);
  lastToast = toast;
  setTimeout(() => {
    toast.style.opacity = '0';
    setTimeout(() => toast.remove(), 250);
  }, TOAST_DURATIONS[duration]);
}

export function ToastHost() {
  return null;
}
