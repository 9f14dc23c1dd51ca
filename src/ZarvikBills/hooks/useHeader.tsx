import { type ReactElement, useLayoutEffect } from 'react';
import { useAppNavigation } from '@/common/navigation/hooks';
import { HeaderBack, HeaderTitle } from '@/common/presets/billsload/kit';

interface Header {
  /** Without one, the sub-app's wordmark shows. */
  title?: string;
  hasBack?: boolean;
  /** Must stay the same element for as long as it looks the same. */
  right?: ReactElement;
}

/** Fills the header that the stack draws over the screen. */
export function useHeader({ title, hasBack = true, right }: Header) {
  const navigation = useAppNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => (hasBack ? <HeaderBack /> : null),
      headerTitle: () => <HeaderTitle label={title} isLogo={!title} />,
      headerRight: () => right,
    });
  }, [navigation, title, hasBack, right]);
}
