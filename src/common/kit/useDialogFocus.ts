import { useEffect, useRef, useState } from 'react';
import { TextInput, type View } from 'react-native';

/**
 * For a dialog that has no window of its own: takes the keyboard from the field below it, for as long as the calling
 * part shows. The ref goes to the dialog's outermost view.
 */
export function useDialogFocus() {
  // Read before the dialog is drawn: it may bring a field of its own.
  const [below] = useState(() => TextInput.State.currentlyFocusedInput());
  useEffect(() => below?.blur(), [below]);
  return useRef<View>(null);
}
