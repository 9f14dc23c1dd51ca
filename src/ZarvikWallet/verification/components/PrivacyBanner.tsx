import { Image, Pressable, StyleSheet } from 'react-native';
import { Text } from '@/common/kit/Text';
import { SUPER_APP_THEME } from '@/common/theme/superApp';
import { WALLET_PRIVACY_POLICY } from '@/environment';
import { openUrl } from '@/platform/links';

const { COLOR } = SUPER_APP_THEME;

export function PrivacyBanner({ text = 'All your details are protected in accordance with our' }: { text?: string }) {
  return (
    <Pressable accessibilityRole="link" onPress={() => openUrl(WALLET_PRIVACY_POLICY)} style={styles.banner}>
      <Image source={require('@/ZarvikWallet/assets/icons/wallet-verify.png')} style={styles.icon} aria-hidden />
      <Text style={styles.text}>
        {text} <Text style={styles.link}>Privacy Policy.</Text>
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: COLOR.LIGHT_YELLOW,
  },
  icon: { width: 28, height: 28 },
  text: { flex: 1, fontSize: 12, lineHeight: 17 },
  link: { color: COLOR.ORANGE, textDecorationLine: 'underline' },
});
