import { useLayoutEffect } from 'react';
import { HeaderBack } from '@/common/classic/HeaderBack';
import { HeaderTitle } from '@/common/classic/HeaderTitle';
import { useAppNavigation } from '@/common/navigation/hooks';

/** Fills the stack's header: a title, and the arrow that leaves the screen or does what it is told. */
export function useClassicHeader(title: string, onBack?: () => void) {
  const navigation = useAppNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderBack onBack={onBack} />,
      headerTitle: () => <HeaderTitle label={title} />,
    });
  }, [navigation, title, onBack]);
}
