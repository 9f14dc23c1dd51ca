import { PopupMenu } from '@/common/kit/PopupMenu';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { useAppNavigation } from '@/common/navigation/hooks';
import { COLOR } from '@/common/theme/standard';
import { WALLET_PRIVACY_POLICY } from '@/environment';
import { openUrl } from '@/platform/links';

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
