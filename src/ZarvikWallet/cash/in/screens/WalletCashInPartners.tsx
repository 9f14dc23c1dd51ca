import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { useParams } from '@/common/navigation/hooks';
import { RemotePicture } from '@/common/presets/billsload/RemotePicture';
import { GoogleAdsLargeBanner } from '@/common/presets/classic/ads';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { useAppSelector } from '@/store';
import { CheckIdleState } from '@/ZarvikWallet/foundation/components/CheckIdleState';

const cashInSteps = (bank: string, mobileNumber?: string | null) => [
  `Log in through ${bank}'s web or mobile app.`,
  'Navigate to Send Money/Fund Transfer option via Instapay.',
  'Select "Zarvikwallet" as the Destination Bank.',
  `Input the required details and amount to be transferred. Your zarvikwallet-registered mobile number (${mobileNumber}) also serves as your Account Number.`,
  'Review the transaction summary then confirm to proceed. Enter OTP sent to your registered mobile number or email address as required.',
  'A transaction acknowledgement page with the status will be displayed.',
];

export function WalletCashInPartners() {
  const { name, image } = useParams<'WalletCashInPartners'>().cashInPartner;
  const username = useAppSelector((state) => state.session.user.username);
  useWalletHeader({ title: 'How to Cash In' });

  return (
    <CheckIdleState>
      <ScrollView style={styles.page}>
        <View style={styles.content}>
          <RemotePicture uri={image} style={styles.logo} />
          <Text accessibilityRole="header" style={styles.title}>{`Cash In via ${name}`}</Text>
          {cashInSteps(name, username).map((step, index) => (
            <View key={step} style={styles.step}>
              <Text style={styles.number}>{`${index + 1}. `}</Text>
              <Text style={styles.stepText}>{step}</Text>
            </View>
          ))}
          <Text style={styles.note}>{`*${name} may charge a certain fee per successful transaction.`}</Text>
        </View>
        <GoogleAdsLargeBanner adsPlacement="WALLET_LANDING" styles={styles.banner} />
      </ScrollView>
    </CheckIdleState>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLOR.WHITE },
  content: { padding: 20, gap: 12 },
  logo: { width: 50, height: 50, alignSelf: 'center' },
  title: { marginBottom: 4, fontFamily: FONT.BOLD, fontSize: FONT_SIZE.XL, textAlign: 'center' },
  step: { flexDirection: 'row' },
  number: { width: 22, lineHeight: 19, fontFamily: FONT.BOLD, color: COLOR.ORANGE },
  stepText: { flex: 1, lineHeight: 19 },
  note: { fontSize: 12, lineHeight: 17, color: COLOR.DARK },
  banner: { marginBottom: 16 },
});
