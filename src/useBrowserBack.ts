import { useEffect } from 'react';
import { BackHandler, Platform } from 'react-native';
import { navigationRef } from './common/navigation/navigationRef';

/** On phones the navigator answers the hardware back button itself; in the browser nobody does. */
export function useBrowserBack() {
  useEffect(() => {
    if (Platform.OS !== 'web') return;
    const { container } = navigationRef;
    const back = BackHandler.addEventListener('hardwareBackPress', () => {
      if (!container.isReady() || !container.canGoBack()) return false;
      container.goBack();
      return true;
    });
    return () => back.remove();
  }, []);
}
