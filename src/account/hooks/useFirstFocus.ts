import { useRef } from 'react';
import { useTimeout } from '@/common/hooks/useTimeout';
import type { TextInputHandle } from '@/common/kit/TextInput';

const ARRIVAL = 350;

/**
 * For the one field that a screen is about: opens the keyboard once the screen has come in. Any earlier, the
 * overlay of the request that led here takes the focus back when it goes.
 */
export function useFirstFocus() {
  const field = useRef<TextInputHandle>(null);
  useTimeout(() => field.current?.focus(), ARRIVAL);
  return field;
}
