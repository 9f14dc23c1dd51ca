import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Gives the phone's back button another meaning while the screen is in front. */
export function useHardwareBack(onBack: () => void) {
  const back = useEffectEvent(onBack);
  useFocusEffect(
    useCallback(() => {
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
        back();
        return true;
      });
      return () => subscription.remove();
    }, []),
  );
}
