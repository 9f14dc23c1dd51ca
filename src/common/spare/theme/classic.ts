import { MAP_DELTA as SPANS } from '@/common/theme/standard';

/** More constants of the older theme (see `common/theme/classic`). */
export const COLOR_UNDERLAY = 'rgba(256,186,28, 0.1)';

export const DIRTY_WHITE = 'rgba(204,204,204,0.2)';

export const FONT_MEDIUM = 'Jost-Medium';

export const FONT_BOLD = 'Jost-Bold';

export const INPUT_HEIGHT = 50;

export const FONT_FAMILY = 'Rubik-Regular';

export const BUTTON_HEIGHT = 50;

export const MAP_DELTA = SPANS.HIGH;
