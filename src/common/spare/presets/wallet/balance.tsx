import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { useAppNavigation } from '@/common/navigation/hooks';
import { SUPER_APP_THEME } from '@/common/theme/superApp';

const { COLOR, FONT_FAMILY } = SUPER_APP_THEME;

export function TransferableHeaderReminder() {
  const navigation = useAppNavigation();
  return (
    <Pressable
      onPress={() => navigation.navigate('ZarvikWalletBalanceInfo')}
      accessibilityRole="button"
      style={styles.reminder}
    >
      <VectorIcon iconSet={ICON_SET.Ionicon} name="information-circle" size={24} color={COLOR.YELLOW} />
      <View style={styles.fill}>
        <Text style={styles.bold}>Transferable and Non-transferable amount?</Text>
        <Text>Click here to read more about transferable and non-transferable amount.</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bold: { fontFamily: FONT_FAMILY.BOLD },
  reminder: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, backgroundColor: '#FFF2D5' },
});
