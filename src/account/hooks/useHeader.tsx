import { useLayoutEffect, useRef } from 'react';
import { HeaderBack } from '@/common/classic/HeaderBack';
import { HeaderTitle } from '@/common/classic/HeaderTitle';
import { useAppNavigation } from '@/common/navigation/hooks';

/** Fills the stack's header with the two parts of the title and a back arrow, which leaves the screen or calls `onBack`. */
export function useHeader(first: string, second: string, onBack?: () => void) {
  const navigation = useAppNavigation();
  const back = useRef(onBack);
  back.current = onBack;
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderBack onBack={back.current && (() => back.current?.())} />,
      headerTitle: () => <HeaderTitle label={[first, second]} />,
    });
  }, [navigation, first, second]);
}
