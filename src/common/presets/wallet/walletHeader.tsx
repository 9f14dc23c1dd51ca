import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { BackControl } from '@/common/kit/BackControl';
import { COLOR } from '@/common/theme/standard';

/** The options of the wallet's header. On a route, they make it visible while the screen is still loading. */
export const walletHeader: NativeStackNavigationOptions = {
  headerShown: true,
  headerShadowVisible: true,
  headerLeft: () => <BackControl color={COLOR.ORANGE} />,
};
