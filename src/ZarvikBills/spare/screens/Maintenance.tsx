import { Image, ImageBackground, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EmptyList, HeaderBack } from '@/common/presets/billsload/kit';

export function Maintenance() {
  const { top } = useSafeAreaInsets();
  return (
    <ImageBackground source={require('../assets/images/maintenance/maintenance-bg.png')} style={styles.screen}>
      <View style={{ marginTop: top }}>
        <HeaderBack />
      </View>
      <Image
        source={require('@/ZarvikBills/assets/images/onboarding/onboarding-zarvikbills.png')}
        style={styles.logo}
        resizeMode="contain"
        alt="zarvikbills"
      />
      <EmptyList
        imageSrc={require('../assets/images/maintenance/maintenance-bills.png')}
        label="Katok ka ulit mamaya!"
        message="We are performing some maintenance to serve you better. We will be right back. Thank you."
      />
    </ImageBackground>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  logo: { alignSelf: 'center', width: 180, height: 44 },
});
