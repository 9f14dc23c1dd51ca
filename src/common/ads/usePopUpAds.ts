import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/**
 * Gives `SuperAppAds` its `visible` and `setVisible`, from the `adsVisible` of the room's slice: the pop-up opens with
 * the screen, and again a second after the flag was set. It waits while another screen is in front.
 */
export function usePopUpAds(adsVisible: boolean) {
  const [visible, setVisible] = useState(adsVisible);
  const focused = useIsFocused();
  useEffect(() => {
    if (!adsVisible) return;
    const timer = setTimeout(() => setVisible(true), 1000);
    return () => clearTimeout(timer);
  }, [adsVisible]);
  return { visible: visible && focused, setVisible };
}
