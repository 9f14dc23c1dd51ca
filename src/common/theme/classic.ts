import { MAP_DELTA } from './standard';

/**
 * An older palette, with its fonts and sizes. Some names (`LIGHT`, `MEDIUM`, `DARK`) have other values in
 * `standard.ts`, so a screen should only use one of the two.
 */
export const COLORS = {
  YELLOW: '#FDBA1C',
  YELLOWTEXT: '#FFA700',
  ORANGE: '#F5841F',
  LIGHT: '#D3D3D3',
  MEDIUM: '#808080',
  DARK: '#222222',
  WHITE: '#FFFFFF',
  TRANSPARENT_YELLOW: 'rgba(256,186,28, 0.1)',
  TRANSPARENT_GRAY: 'rgba(204,204,204,0.2)',
  LIGHT_YELLOW: '#F9C344',
} as const;

/** The yellow of `COLORS`. */
export const COLOR = '#FDBA1C';
export const ORANGE = '#F5841F';
export const DARK = '#222222';
export const MEDIUM = 'gray';
export const LIGHT = '#D3D3D3';

export const FONTS = {
  LIGHT: 'Jost-Light',
  MEDIUM: 'Jost-Medium',
  SEMIBOLD: 'Jost-SemiBold',
  REGULAR: 'FiraSans-Regular',
  BOLD: 'FiraSans-Bold',
} as const;

export const FONT_REGULAR = 'Jost-Regular';

export { FONT_SIZE, FONT_SIZE as SIZES } from './standard';

export const NUMBERS = {
  BORDER_RADIUS: 5,
  MARGIN_HORIZONTAL: 20,
  SHADOW: {
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.25,
    shadowRadius: 3.84,
    elevation: 5,
  },
} as const;

export const MAP_DELTA_LOW = MAP_DELTA.LOW;
