import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Layer } from '../kit/Layer';
import { Text } from '../kit/Text';
import { COLOR, FONT, FONT_SIZE } from '../theme/standard';

/** Says that a voucher was claimed. It has no button, so the screen has to close it. */
export function SuccessVoucherClaimedModal({
  isVissible,
  title = 'Voucher Claimed',
}: {
  isVissible: boolean;
  title?: string;
}) {
  const { width } = useWindowDimensions();
  return (
    <Layer visible={isVissible}>
      <View style={[styles.card, { width: width * 0.4 }]}>
        <Image
          source={require('@/assets/images/promos/VoucherClaimed.png')}
          style={styles.picture}
          resizeMode="contain"
          aria-hidden
        />
        <Text style={styles.title} accessibilityLiveRegion="polite">
          {title}
        </Text>
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    padding: 12,
    borderRadius: 16,
    backgroundColor: COLOR.WHITE,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.2)',
  },
  picture: { width: '100%', height: 'auto', aspectRatio: 1.15 },
  title: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.M, textAlign: 'center', marginTop: 8 },
});
