import { DrawerActions } from '@react-navigation/native';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { useAppNavigation } from '@/common/navigation/hooks';
import { COLOR } from '@/common/theme/standard';

/** Opens the riders' side menu. */
export function DrawerButton() {
  const navigation = useAppNavigation();
  return (
    <VectorIcon
      iconSet={ICON_SET.Entypo}
      name="menu"
      size={24}
      color={COLOR.BLACK}
      accessibilityLabel="Open side menu"
      onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
    />
  );
}
