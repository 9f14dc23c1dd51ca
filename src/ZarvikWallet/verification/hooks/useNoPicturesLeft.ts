import { useEffect } from 'react';
import { clearCaches } from '@/platform/files';

/** Removes the photos of faces and IDs from the phone once their form is left, whichever way. Nobody waits for it. */
export function useNoPicturesLeft() {
  useEffect(
    () => () => {
      clearCaches().catch(() => {});
    },
    [],
  );
}
