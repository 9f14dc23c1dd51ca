import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { COLOR } from '@/common/theme/standard';

/** A chosen option or file, with a button to remove it. */
export function Chip({ text, onRemove }: { text: string; onRemove: () => void }) {
  return (
    <View style={styles.chip}>
      <Text numberOfLines={1} style={styles.text}>
        {text}
      </Text>
      <VectorIcon
        iconSet={ICON_SET.Ionicon}
        name="close"
        size={16}
        color={COLOR.DARK}
        onPress={onRemove}
        accessibilityLabel={`Remove ${text}`}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    maxWidth: '100%',
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 17,
    backgroundColor: '#EFEFF3',
  },
  text: { flexShrink: 1 },
});
