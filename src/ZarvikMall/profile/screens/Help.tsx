import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import { MallIconSet } from '@/ZarvikMall/components/icons';
import { useMallHeader } from '@/ZarvikMall/hooks/useMallHeader';
import { MALL_COLOR } from '@/ZarvikMall/theme';

const ROWS = [
  ['Security and Privacy', 'ZarvikMallSecurity'],
  ['Terms and Conditions', 'ZarvikMallTermsAndConditions'],
  ['Contact Us', 'ZarvikMallContactUs'],
] as const;

export function ZarvikMallHelp() {
  const navigation = useAppNavigation();
  useMallHeader('Help Centre');
  return (
    <View style={styles.screen}>
      {ROWS.map(([label, route]) => (
        <Pressable
          key={route}
          accessibilityRole="button"
          accessibilityLabel={label}
          onPress={() => navigation.push(route)}
          style={styles.row}
        >
          <Text style={styles.label}>{label}</Text>
          <MallIconSet.FeIcon name="chevron-right" size={20} />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MALL_COLOR.WHITE },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 16,
    borderBottomWidth: 1,
    borderBottomColor: MALL_COLOR.BORDER,
  },
  label: { flex: 1, fontSize: 14 },
});
