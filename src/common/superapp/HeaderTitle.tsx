import { ScreenTitle } from '../parts/ScreenTitle';

export function HeaderTitle({ label }: { label: readonly string[] }) {
  return <ScreenTitle label={label} />;
}
