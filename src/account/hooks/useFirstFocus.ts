import { useRef } from 'react';
import { useTimeout } from '@/common/hooks/useTimeout';
import type { TextInputHandle } from '@/common/kit/TextInput';
import { openAlert } from '@/common/overlay/requests';

const ARRIVAL = 350;

/**
 * For the one field that a screen is about: opens the keyboard once the screen has come in. Any earlier, the
 * overlay of the request that led here takes the focus back when it goes.
 */
export function useFirstFocus() {
  const field = useRef<TextInputHandle>(null);
  useTimeout(() => {
    // An alert that came first has taken the keyboard.
    if (!openAlert.get()) field.current?.focus();
  }, ARRIVAL);
  return field;
}
