import { Image, type ImageSourcePropType, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { useAppSelector } from '@/store';

type Step = [number: number, label: string, picture: ImageSourcePropType];

const STEPS: Step[] = [
  [1, 'Click cash-in button', require('@/ZarvikWallet/assets/images/walkthrough/step-cash-in.png')],
  [2, 'Choose PayVorna', require('@/ZarvikWallet/assets/images/walkthrough/step-gateway.png')],
  [3, 'Enter your desired amount', require('@/ZarvikWallet/assets/images/walkthrough/step-amount.png')],
  [4, 'Proceed to transaction', require('@/ZarvikWallet/assets/images/walkthrough/step-proceed.png')],
  [5, 'Enter your 6-digit TPIN', require('@/ZarvikWallet/assets/images/walkthrough/step-tpin.png')],
];

export const WALKTHROUGH = [
  Welcome,
  () => <Steps steps={STEPS.slice(0, 2)} />,
  () => <Steps steps={STEPS.slice(2, 3)} />,
  () => <Steps steps={STEPS.slice(3)} />,
];

function Welcome() {
  const firstName = useAppSelector((state) => state.zarvikWallet.person.firstName ?? '');
  return (
    <ScrollView contentContainerStyle={styles.page} bounces={false}>
      <Text style={[styles.heading, styles.yellow]}>Welcome to zarvikwallet!</Text>
      <Image
        source={require('@/ZarvikWallet/assets/images/walkthrough/welcome.png')}
        style={styles.welcome}
        resizeMode="contain"
        aria-hidden
      />
      <Text style={[styles.text, styles.yellow]}>
        {`Welcome ka-zarvik, ${firstName}! Thank you for choosing zarvikwallet, your daily partner on all cashless transactions such as fund transfers to any participating bank and non-bank partners, pay your bills online and buy e-load anytime anywhere.`}
      </Text>
    </ScrollView>
  );
}

function Steps({ steps }: { steps: Step[] }) {
  return (
    <ScrollView contentContainerStyle={styles.page} bounces={false}>
      <Text style={styles.heading}>You can now start enjoying your zarvikwallet through 5 easy steps:</Text>
      {steps.map(([number, label, picture]) => (
        <View key={number} style={styles.step}>
          <View style={styles.row}>
            <View style={styles.ring}>
              <Text style={styles.number}>{number}</Text>
            </View>
            <Text style={styles.label}>{label}</Text>
          </View>
          <Image source={picture} style={styles.picture} resizeMode="contain" aria-hidden />
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 20 },
  heading: { fontFamily: FONT.BOLD, fontSize: 18, lineHeight: 24, textAlign: 'center', maxWidth: 300 },
  yellow: { color: COLOR.YELLOW },
  welcome: { width: 230, height: 200 },
  text: { fontSize: 14, lineHeight: 21, textAlign: 'center', maxWidth: 310 },
  step: { width: '100%', maxWidth: 290, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  ring: {
    width: 32,
    height: 32,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: COLOR.ORANGE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  number: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.L, color: COLOR.ORANGE },
  label: { flex: 1, fontSize: FONT_SIZE.L },
  picture: { width: 276, height: 96, alignSelf: 'center' },
});
