import { TOAST_TIMES, type ToastDuration } from './types';

export type { ToastDuration } from './types';

const STYLES =
  'position:fixed;left:0;right:0;bottom:96px;width:fit-content;max-width:78%;margin:auto;z-index:2147483647;' +
  'box-sizing:border-box;' +
  'padding:12px 20px;border-radius:22px;background:rgba(34,34,34,.92);color:#fff;text-align:center;' +
  'font:13px FiraSans-Regular,sans-serif;pointer-events:none;transition:opacity .25s';

let note: HTMLElement | undefined;

export function showToast(text: string, duration: ToastDuration = 'short'): void {
  note?.remove();
  const shown = document.createElement('div');
  shown.setAttribute('role', 'status');
  shown.style.cssText = STYLES;
  shown.textContent = text;
  document.body.append(shown);
  note = shown;
  setTimeout(() => {
    shown.style.opacity = '0';
    setTimeout(() => shown.remove(), 250);
  }, TOAST_TIMES[duration]);
}

export function ToastHost() {
  return null;
}
