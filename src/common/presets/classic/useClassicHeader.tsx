import { useEffectEvent, useLayoutEffect } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { HeaderBack } from './HeaderBack';
import { HeaderTitle } from './HeaderTitle';

/** Sets the title and the back arrow of the stack's header. The arrow calls `onBack`, or goes back by default. */
export function useClassicHeader(title: string, onBack?: () => void) {
  const navigation = useAppNavigation();
  const handleBack = useEffectEvent(() => onBack?.());
  const hasHandler = onBack !== undefined;
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderBack onBack={hasHandler ? () => handleBack() : undefined} />,
      headerTitle: () => <HeaderTitle label={title} />,
    });
  }, [navigation, title, hasHandler]);
}
