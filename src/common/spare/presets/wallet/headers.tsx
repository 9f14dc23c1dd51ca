import { Image, StyleSheet, View } from 'react-native';
import { HeaderImageBackground } from '@/common/presets/wallet/headers';
import { moderateScale } from '@/common/theme/scale';
import { logos } from '@/common/wallet/images';

export function HeadingBannerLogo() {
  return (
    <View style={styles.banner}>
      <HeaderImageBackground>
        <Image source={logos.zarvikwallet_logo} style={styles.logo} resizeMode="contain" alt="zarvikwallet" />
      </HeaderImageBackground>
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { width: 180, height: 40, margin: 'auto' },
  banner: { height: moderateScale(135) },
});
