import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** These dialogs manage the focus themselves, and may be above this one. */
const OTHER_DIALOGS = 'dialog, [aria-modal]';

/**
 * Moves the focus to the dialog's first button, and back to the previous element when the dialog closes. The returned
 * ref is for the dialog's outermost view. A `Modal` doesn't need it, because it manages the focus itself.
 */
export function useDialogFocus() {
  const ref = useRef<View>(null);
  useEffect(() => {
    const dialog = ref.current as unknown as HTMLElement | null;
    if (!dialog) return;
    let previousFocus: HTMLElement | undefined;
    function takeFocus() {
      const focused = document.activeElement as HTMLElement;
      if (dialog?.contains(focused) || document.querySelector(OTHER_DIALOGS)) return;
      previousFocus = focused;
      dialog?.querySelector('button')?.focus();
    }
    takeFocus();
    document.addEventListener('focusin', takeFocus);
    return () => {
      document.removeEventListener('focusin', takeFocus);
      previousFocus?.focus();
    };
  }, []);
  return ref;
}
