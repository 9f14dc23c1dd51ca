import { useEffect } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';

/** A screen that was opened without its callbacks has nobody to report to. */
export function useBackUnless(isComplete: unknown) {
  const navigation = useAppNavigation();
  const leaves = !isComplete;
  useEffect(() => {
    if (leaves) navigation.goBack();
  }, [leaves, navigation]);
}
