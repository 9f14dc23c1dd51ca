import { useEffectEvent, useLayoutEffect } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { HeaderBack, HeaderRight, HeaderTitle } from '../components/headers';

/** Fills the stack's header: a title, and the chevron that leaves the screen or does what it is told. */
export function useMallHeader(title: string, onBack?: () => void) {
  const navigation = useAppNavigation();
  const back = useEffectEvent(() => (onBack ? onBack() : navigation.goBack()));
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderBack onBack={() => back()} />,
      headerTitle: () => <HeaderTitle label={[title, '']} />,
      headerRight: () => <HeaderRight hidden />,
    });
  }, [navigation, title]);
}
