import { BackControl, type BackControlProps } from '@/common/kit/BackControl';

/** A back button with an arrow, for the left end of a stack header. */
export function HeaderBack({ onBack }: Pick<BackControlProps, 'onBack'>) {
  return <BackControl variant="arrow" onBack={onBack} />;
}
