import { useRefocus } from '@/utils/useRefocus';

/**
 * Clears a partly typed PIN when the user comes back to the screen. Its digits are hidden, so users type the whole PIN
 * again. Added to the digits that are already there, it would be wrong, and cost an attempt.
 */
export function useClearPartialPin(pin: string, length: number, clear: () => void) {
  useRefocus(() => {
    if (pin.length < length) clear();
  });
}
