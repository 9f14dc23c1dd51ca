import { useEffect } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';

/** Goes back if the screen was opened without its callback, because it couldn't return a result. */
export function useGoBackIfMissing(callback: unknown) {
  const navigation = useAppNavigation();
  const isMissing = !callback;
  useEffect(() => {
    if (isMissing) navigation.goBack();
  }, [isMissing, navigation]);
}
