import { Switch as NativeSwitch, Platform, type SwitchProps } from 'react-native';
import { COLOR } from '../theme/standard';

/** Without this, browsers use another thumb color while the switch is on. */
const WHITE_THUMB: object = Platform.OS === 'web' ? { activeThumbColor: COLOR.WHITE } : {};

export function Switch(props: SwitchProps) {
  return (
    <NativeSwitch
      trackColor={{ true: COLOR.ORANGE, false: COLOR.MEDIUM }}
      thumbColor={COLOR.WHITE}
      {...WHITE_THUMB}
      {...props}
    />
  );
}
