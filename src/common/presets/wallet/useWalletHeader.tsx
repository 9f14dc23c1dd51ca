import { useLayoutEffect } from 'react';
import { BackControl } from '@/common/kit/BackControl';
import { useAppNavigation } from '@/common/navigation/hooks';
import { COLOR } from '@/common/theme/standard';
import { HeaderBack } from '../superapp/HeaderBack';
import { HeaderTitle } from '../superapp/HeaderTitle';
import { HeaderKebab } from './HeaderKebab';
import { HeaderTitleRevamp } from './headers';
import { walletHeader } from './walletHeader';

interface WalletHeaderContent {
  /** The wallet's logo and its menu are shown if there is no title. */
  title?: string;
  showSettings?: boolean;
  backColor?: string;
}

/** Sets the content of the stack's header, and shows the header even on a route that hides it. */
export function useWalletHeader({ title, showSettings, backColor }: WalletHeaderContent = {}) {
  const navigation = useAppNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      ...walletHeader,
      ...(backColor && { headerLeft: () => <BackControl color={backColor} /> }),
      headerTitle: () => <HeaderTitleRevamp label={title} isLogo={!title} />,
      headerRight: title ? undefined : () => <HeaderKebab showSettings={showSettings} />,
    });
  }, [navigation, title, showSettings, backColor]);
}

/** The header of the wallet's older screens: a yellow chevron and the super-app's title. */
export function useOlderWalletHeader(title = '') {
  const navigation = useAppNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      ...walletHeader,
      headerLeft: () => <HeaderBack color={COLOR.YELLOW} />,
      headerTitle: () => <HeaderTitle label={[title, '']} />,
    });
  }, [navigation, title]);
}
