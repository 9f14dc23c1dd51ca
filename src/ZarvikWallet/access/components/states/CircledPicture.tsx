import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { verticalScale } from '@/common/theme/scale';

/** A picture in a colored circle. */
export function CircledPicture({ picture, color = '#FEEABA' }: { picture: ImageSourcePropType; color?: string }) {
  return (
    <View style={[styles.circle, { backgroundColor: color }]}>
      <Image source={picture} style={styles.picture} resizeMode="contain" aria-hidden />
    </View>
  );
}

const SIZE = Math.min(120, verticalScale(104));

const styles = StyleSheet.create({
  circle: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, alignItems: 'center', justifyContent: 'center' },
  picture: { width: SIZE * 0.5, height: SIZE * 0.5 },
});
