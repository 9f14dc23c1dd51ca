import { Image, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { Wordmark } from '@/common/kit/Wordmark';
import { MallImages } from '../images';

/** The wallet's mark with its name, or the gateway's. */
export function PaymentLogo({ isWallet = true }: { isWallet?: boolean }) {
  if (!isWallet) {
    return (
      <Image
        source={MallImages.payvornalogo}
        accessibilityLabel="PayVorna"
        resizeMode="contain"
        style={styles.gateway}
      />
    );
  }
  return (
    <View style={styles.wallet}>
      <Image source={MallImages.walletIcon} style={styles.icon} aria-hidden />
      <Text style={styles.name}>
        <Wordmark />
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  wallet: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  icon: { width: 20, height: 20 },
  name: { fontWeight: '600' },
  gateway: { width: 66, height: 20 },
});
