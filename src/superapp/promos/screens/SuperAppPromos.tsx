import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import { GoogleAdsLargeBanner } from '@/common/presets/classic/ads';
import { Header } from '@/common/presets/superapp/Header';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { COLOR, FONT, FONT_SIZE, SIZE } from '@/common/theme/standard';

/** The promos page, with a link to the vouchers. */
export function SuperAppPromos() {
  const navigation = useAppNavigation();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <Header navigation={navigation} title="Promos" />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: SIZE.MARGIN + bottom }]}>
        <Text style={styles.title} accessibilityRole="header">
          Explore
        </Text>
        <Text style={styles.subtitle}>New features you surely don't wanna miss.</Text>
        <ThrottledOpacity onPress={() => navigation.navigate('VoucherScreen')} accessibilityLabel="Vouchers">
          <Image
            source={require('@/assets/images/promos/VouchersBanner.png')}
            style={styles.banner}
            resizeMode="contain"
            aria-hidden
          />
          <Text style={styles.caption}>Vouchers</Text>
        </ThrottledOpacity>
        <GoogleAdsLargeBanner adsPlacement="SUPERAPP_PROMOS" styles={styles.advertisement} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.WHITE },
  content: { padding: SIZE.MARGIN },
  title: { fontFamily: FONT.BOLD, fontSize: 20, lineHeight: 26 },
  subtitle: { color: COLOR.DARK, marginTop: 2, marginBottom: SIZE.MARGIN },
  banner: { width: '100%', height: 'auto', aspectRatio: 1029 / 360 },
  caption: { fontFamily: FONT.SEMI_BOLD, fontSize: FONT_SIZE.L, marginTop: 8 },
  advertisement: { width: '100%', marginTop: 24 },
});
