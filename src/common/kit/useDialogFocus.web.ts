import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** What lies above the dialog and holds the focus itself. */
const OTHER_DIALOGS = 'dialog, [aria-modal]';

/** In a browser the keys go to the dialog's button, and back to where they were when it closes. */
export function useDialogFocus() {
  const ref = useRef<View>(null);
  useEffect(() => {
    const dialog = ref.current as unknown as HTMLElement | null;
    if (!dialog) return;
    let below: HTMLElement | undefined;
    function take() {
      const focused = document.activeElement as HTMLElement;
      if (dialog?.contains(focused) || document.querySelector(OTHER_DIALOGS)) return;
      below = focused;
      dialog?.querySelector('button')?.focus();
    }
    take();
    document.addEventListener('focusin', take);
    return () => {
      document.removeEventListener('focusin', take);
      below?.focus();
    };
  }, []);
  return ref;
}
