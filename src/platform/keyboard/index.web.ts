import { useEffect, useState } from 'react';
import { onDevice } from '../browserDevice';

/** A phone's browser draws its keyboard over the page, so the height is that of the page's covered part. */
export function useKeyboard(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const viewport = window.visualViewport;
    function updateHeight() {
      if (!viewport) return;
      setHeight(Math.max(0, Math.floor(window.innerHeight - viewport.height * viewport.scale)));
    }
    viewport?.addEventListener('resize', updateHeight);
    const stop = onDevice('keyboard', setHeight);
    return () => {
      viewport?.removeEventListener('resize', updateHeight);
      stop();
    };
  }, []);
  return height;
}
