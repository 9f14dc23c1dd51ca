import { Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { getDeviceHeight, getStatusbarHeight } from '@/ZarvikFood/theme';

/** For sizes that are calculated before a screen renders. Bars use `useSafeAreaInsets` to stay clear of the notch. */
export const getIphoneNotchSize = initialWindowMetrics?.insets.top ?? getStatusbarHeight;

export const isIphoneXorAbove = () => Platform.OS === 'ios' && getDeviceHeight >= 812;

export const isIphoneHasNotch = () => Platform.OS === 'ios' && getIphoneNotchSize > 24;
