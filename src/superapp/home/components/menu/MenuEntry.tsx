import { Image, StyleSheet, View } from 'react-native';
import { Badge } from '@/common/kit/Badge';
import { Text } from '@/common/kit/Text';
import { ThrottledHighlight } from '@/common/presets/superapp/touchables';
import { COLOR, FONT_SIZE, SIZE } from '@/common/theme/standard';

interface MenuEntryProps {
  label: string;
  isNew?: boolean;
  onPress: () => void;
}

export function MenuEntry({ label, isNew = false, onPress }: MenuEntryProps) {
  return (
    <ThrottledHighlight
      onPress={onPress}
      delay={1000}
      underlayColor={COLOR.YELLOW}
      accessibilityLabel={label}
      aria-valuetext={isNew ? 'New' : undefined}
    >
      <View style={styles.row}>
        <Text style={styles.label}>{label}</Text>
        {isNew && <Badge label="New" style={styles.badge} />}
        <Image
          source={require('@/assets/icons/profileMenu-arrow-rightIcon.png')}
          style={styles.arrow}
          resizeMode="contain"
          aria-hidden
        />
      </View>
    </ThrottledHighlight>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingHorizontal: SIZE.MARGIN },
  label: { flex: 1, fontSize: FONT_SIZE.L },
  badge: { position: 'relative', top: 0, right: 0, marginRight: 12 },
  arrow: { width: 14, height: 14 },
});
