import { WALLET_PRIVACY_POLICY } from '@/environment';
import { openUrl } from '@/platform/links';
import { useAppNavigation } from '../../navigation/hooks';
import { PopupMenu } from '../../parts/PopupMenu';
import { ICON_SET, VectorIcon } from '../../parts/VectorIcon';
import { COLOR } from '../../theme/standard';

export function HeaderKebab({ showSettings = false }: { showSettings?: boolean }) {
  const navigation = useAppNavigation();
  const settings = { label: 'Settings', onPress: () => navigation.navigate('ZarvikWalletSettings') };
  return (
    <PopupMenu
      accessibilityLabel="Menu"
      entries={[
        ...(showSettings ? [settings] : []),
        { label: 'Privacy Policy', onPress: () => openUrl(WALLET_PRIVACY_POLICY), staysOpen: true },
        { label: 'Terms and Conditions', onPress: () => navigation.navigate('ZarvikWalletTermsConditions') },
      ]}
    >
      <VectorIcon iconSet={ICON_SET.Entypo} name="dots-three-vertical" size={18} color={COLOR.ORANGE} />
    </PopupMenu>
  );
}
