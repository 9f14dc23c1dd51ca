import { HeaderBar } from '@/common/presets/superapp/Header';
import { HeaderBack } from '@/common/presets/wallet/headers';

interface HeaderProps {
  label: string;
  elevation?: number;
  zIndex?: number;
  onBack?: () => void;
}

/** A complete header bar, for a screen that hides the native header. */
export function Header({ label, elevation = 5, zIndex = 1, onBack }: HeaderProps) {
  const boxShadow = `0 1px ${elevation}px rgba(0, 0, 0, 0.15)`;
  return <HeaderBar title={label} back={<HeaderBack onBack={onBack} />} style={{ boxShadow, zIndex }} />;
}
