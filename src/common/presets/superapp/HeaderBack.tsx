import { BackControl, type BackControlProps } from '@/common/kit/BackControl';

/** A back button with a chevron and an optional label, for the left end of a stack header. */
export function HeaderBack(props: Pick<BackControlProps, 'onBack' | 'color' | 'label'>) {
  return <BackControl {...props} />;
}
