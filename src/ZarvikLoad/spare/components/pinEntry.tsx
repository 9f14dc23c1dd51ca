import type { ComponentProps } from 'react';
import { CircleIndicator as Dots, NumPad as Keys } from '@/common/presets/wallet/pinEntry';
import { NumberBoxes as Boxes } from '@/common/spare/presets/wallet/NumberBoxes';
import { SUPER_APP_THEME } from '@/common/theme/superApp';

const { COLOR } = SUPER_APP_THEME;

export function NumPad(keys: Pick<ComponentProps<typeof Keys>, 'pinCode' | 'setPinCode'>) {
  return <Keys {...keys} numberOfBox={Number.POSITIVE_INFINITY} keyColor="orange" />;
}

export function CircleIndicator(dots: Omit<ComponentProps<typeof Dots>, 'color'>) {
  return <Dots {...dots} color={COLOR.ORANGE} />;
}

export function NumberBoxes({
  isError,
  ...boxes
}: Omit<ComponentProps<typeof Boxes>, 'error'> & { isError?: boolean }) {
  return <Boxes {...boxes} error={isError} />;
}
