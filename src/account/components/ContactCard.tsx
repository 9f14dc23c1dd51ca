import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { YellowIcon, type YellowIconProps } from '@/common/presets/classic/widgets';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { SUPER_APP_THEME } from '@/common/theme/superApp';
import { openUrl } from '@/platform/links';

interface ContactCardProps {
  title: string;
  icon: Pick<YellowIconProps, 'set' | 'name'>;
  value: string;
  /** Opened outside the app. */
  link: string;
}

/** One way to contact us. */
export function ContactCard({ title, icon, value, link }: ContactCardProps) {
  return (
    <Pressable
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      onPress={() => openUrl(link)}
      accessibilityRole="link"
      accessibilityLabel={`${title}: ${value}`}
    >
      <View style={styles.row}>
        <YellowIcon set="FontAwesome" name="info" />
        <Text style={styles.title}>{title}</Text>
      </View>
      <View style={styles.row}>
        <YellowIcon {...icon} />
        <Text style={styles.value}>{value}</Text>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    padding: 16,
    gap: 12,
    borderRadius: 12,
    backgroundColor: COLOR.WHITE,
    ...SUPER_APP_THEME.SHADOW,
  },
  pressed: { opacity: 0.7 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, fontFamily: FONT.BOLD, fontSize: FONT_SIZE.L },
  value: { flex: 1, fontSize: FONT_SIZE.L },
});
