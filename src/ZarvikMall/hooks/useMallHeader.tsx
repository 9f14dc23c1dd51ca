import { useEffectEvent, useLayoutEffect } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { HeaderBack, HeaderRight, HeaderTitle } from '../components/headers';

/** Sets the stack's header: a title and a chevron. The chevron calls `onBack`, or else leaves the screen. */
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
