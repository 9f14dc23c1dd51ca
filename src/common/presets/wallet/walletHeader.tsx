import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { BackControl } from '@/common/kit/BackControl';
import { COLOR } from '@/common/theme/standard';

/** The wallet's header bar. As an option of a route, it already shows while the screen is loading. */
export const walletHeader: NativeStackNavigationOptions = {
  headerShown: true,
  headerShadowVisible: true,
  headerLeft: () => <BackControl color={COLOR.ORANGE} />,
};
