import { useEffectEvent, useLayoutEffect } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { HeaderBack, HeaderRight, HeaderTitle } from '../components/headers';

/** Sets the stack's header: a title and a back button, which calls `onBack` if it is given. */
export function useMallHeader(title: string, onBack?: () => void) {
  const navigation = useAppNavigation();
  const goBack = useEffectEvent(() => (onBack ? onBack() : navigation.goBack()));
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderBack onBack={() => goBack()} />,
      headerTitle: () => <HeaderTitle label={[title, '']} />,
      headerRight: () => <HeaderRight hidden />,
    });
  }, [navigation, title]);
}
