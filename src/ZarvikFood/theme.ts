import { Dimensions } from 'react-native';
import { COLORS } from '@/common/theme/classic';
import { LIGHT_THEME } from '@/common/theme/light';

export { getStatusbarHeight, moderateScale, verticalScale } from '@/common/theme/scale';

/** Food has three oranges: the theme's, the `amber` of its older parts, and the super-app's `brand`. */
export const FOOD_COLOR = {
  ...LIGHT_THEME.color,
  amber: COLORS.YELLOWTEXT,
  brand: COLORS.ORANGE,
  divider: LIGHT_THEME.divider.active,
} as const;

export const { width: getDeviceWidth, height: getDeviceHeight } = Dimensions.get('window');

export const scale = (size: number) => (getDeviceWidth / 375) * size;
