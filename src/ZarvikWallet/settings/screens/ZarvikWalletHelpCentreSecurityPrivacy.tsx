import type { ImageSourcePropType } from 'react-native';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { Separator } from '@/common/presets/wallet/status';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { CheckIdleState } from '@/ZarvikWallet/foundation/components/CheckIdleState';

interface HelpItem {
  title: string;
  content: string;
  imageSource?: ImageSourcePropType;
}

const LAYERED_SECURITY: HelpItem[] = [
  {
    title: 'Fraud Prevention',
    content: 'Our fraud detection engine watches the transactions of your account at all hours.',
    imageSource: require('@/ZarvikWallet/assets/icons/security/shield.png'),
  },
  {
    title: 'OTP/TPIN for Online Transactions',
    content: 'Every e-money transaction is validated with a one-time password.',
    imageSource: require('@/ZarvikWallet/assets/icons/security/phone.png'),
  },
  {
    title: 'Instant Payment Alerts',
    content: 'SMS, push notifications and e-mails confirm every transaction.',
    imageSource: require('@/ZarvikWallet/assets/icons/security/bell.png'),
  },
  {
    title: 'Data Encryption',
    content: 'All your data are encrypted.',
    imageSource: require('@/ZarvikWallet/assets/icons/security/data.png'),
  },
  {
    title: 'Data Privacy',
    content: 'Your personal information is stored in our database and shared only for the purposes that you agreed to.',
    imageSource: require('@/ZarvikWallet/assets/icons/security/privacy_new.png'),
  },
];

const MONEY_PROTECTION: HelpItem[] = [
  {
    title: 'Regulated by the local monetary authority',
    content: 'zarvikwallet is regulated by the Bangko Sentral ng Pilipinas (BSP).',
    imageSource: require('@/ZarvikWallet/assets/icons/security/bank.png'),
  },
];

export function ZarvikWalletHelpCentreSecurityPrivacy() {
  useWalletHeader({ title: 'Privacy Policy' });
  return (
    <CheckIdleState>
      <ScrollView style={styles.page} showsVerticalScrollIndicator={false}>
        <HelpSection
          heading="Layered Security"
          intro="The multi-layered security features of zarvikwallet keep your personal information and transaction details safe."
          items={LAYERED_SECURITY}
        />
        <Separator />
        <HelpSection
          heading="Money Protection"
          intro="Every zarvikwallet transaction is completed through a one-time password and your transaction PIN."
          items={MONEY_PROTECTION}
        />
      </ScrollView>
    </CheckIdleState>
  );
}

function HelpSection({ heading, intro, items }: { heading: string; intro: string; items: HelpItem[] }) {
  return (
    <View style={styles.section}>
      <View style={styles.texts}>
        <Text accessibilityRole="header" style={styles.heading}>
          {heading}
        </Text>
        <Text style={styles.text}>{intro}</Text>
      </View>
      {items.map(({ title, content, imageSource = require('@/ZarvikWallet/assets/icons/magnifying-glass.png') }) => (
        <View key={title} style={styles.item}>
          <Image source={imageSource} style={styles.picture} resizeMode="contain" aria-hidden />
          <View style={[styles.texts, styles.fill]}>
            <Text style={styles.title}>{title}</Text>
            <Text style={styles.text}>{content}</Text>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLOR.WHITE },
  section: { gap: 18, paddingHorizontal: 16, paddingVertical: 20 },
  heading: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.XL },
  item: { flexDirection: 'row', gap: 14 },
  picture: { width: 35, height: 35 },
  texts: { gap: 4 },
  fill: { flex: 1 },
  title: { fontFamily: FONT.BOLD, color: COLOR.ORANGE },
  text: { lineHeight: 19 },
});
