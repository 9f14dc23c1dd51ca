import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { COLOR, FONT_SIZE } from '@/common/theme/standard';

/** Tells the user that the list below can be pulled to refresh. */
export function SwipeDownHint() {
  return (
    <View style={styles.row}>
      <VectorIcon iconSet={ICON_SET.Feather} name="arrow-down" size={13} color={COLOR.DARK} />
      <Text style={styles.text}>Swipe down to refresh</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, paddingVertical: 10 },
  text: { fontSize: FONT_SIZE.S, color: COLOR.DARK },
});
