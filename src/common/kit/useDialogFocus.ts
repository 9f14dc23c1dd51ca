import { useEffect, useRef, useState } from 'react';
import { TextInput, type View } from 'react-native';

/** Closes the keyboard when a dialog opens. Only browsers use the returned ref, for a dialog that isn't a `Modal`. */
export function useDialogFocus() {
  // Found before the dialog renders, because the dialog may focus a field of its own.
  const [previousField] = useState(() => TextInput.State.currentlyFocusedInput());
  useEffect(() => previousField?.blur(), [previousField]);
  return useRef<View>(null);
}
