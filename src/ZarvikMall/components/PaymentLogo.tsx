import { Image, StyleSheet } from 'react-native';
import { MallImages } from '../images';

/** The wallet's mark with its name, or the gateway's. */
export function PaymentLogo({ isWallet = true }: { isWallet?: boolean }) {
  return (
    <Image
      source={isWallet ? MallImages.walletIcon : MallImages.payvornalogo}
      accessibilityLabel={isWallet ? 'zarvikwallet' : 'PayVorna'}
      resizeMode="contain"
      style={isWallet ? styles.wallet : styles.gateway}
    />
  );
}

const styles = StyleSheet.create({
  wallet: { width: 100, height: 20 },
  gateway: { width: 80, height: 20 },
});
