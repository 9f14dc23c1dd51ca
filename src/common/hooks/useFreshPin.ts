import { useRefocus } from '@/utils/useRefocus';

/**
 * Nobody sees what they have typed of a PIN. Once a push or a link has covered the screen they begin anew, and with the
 * digits from before that would be a wrong one, which costs a try.
 */
export function useFreshPin(pin: string, length: number, empty: () => void) {
  useRefocus(() => {
    if (pin.length < length) empty();
  });
}
