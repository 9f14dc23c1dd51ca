import { Platform } from 'react-native';
import { getDeviceHeight, getIphoneNotchSize } from '../../theme';

export const isIphoneXorAbove = () => Platform.OS === 'ios' && getDeviceHeight >= 812;

export const isIphoneHasNotch = () => Platform.OS === 'ios' && getIphoneNotchSize > 24;
