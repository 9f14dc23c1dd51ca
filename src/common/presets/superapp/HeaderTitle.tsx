import { ScreenTitle } from '@/common/kit/ScreenTitle';

export function HeaderTitle({ label }: { label: readonly string[] }) {
  return <ScreenTitle label={label} />;
}
