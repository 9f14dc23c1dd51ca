import { Keyboard, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { FONT } from '@/common/theme/standard';
import { MallPicture } from '@/ZarvikMall/components';
import { MALL_COLOR } from '@/ZarvikMall/theme';

interface Row {
  text: string;
  /** Null shows a placeholder. If it is undefined, the row has no picture. */
  picture?: string | null;
}

interface TextListProps {
  title: string;
  rows: Row[];
  onPick: (text: string) => void;
  /** Only for the search history, which can be cleared. It also shows the texts as they were typed, not capitalized. */
  onClear?: () => void;
}

/** A list of texts that the user can pick to search for them. */
export function TextList({ title, rows, onPick, onClear }: TextListProps) {
  function pick(text: string) {
    Keyboard.dismiss();
    onPick(text);
  }
  return (
    <ScrollView style={styles.list} keyboardShouldPersistTaps="handled">
      <View style={styles.heading}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {onClear && (
          <Pressable onPress={onClear} accessibilityRole="button" style={styles.clear}>
            <Text style={styles.clearLabel}>Clear History</Text>
          </Pressable>
        )}
      </View>
      {rows.map(({ text, picture }, index) => (
        <Pressable key={index} onPress={() => pick(text)} accessibilityRole="button" style={styles.row}>
          {picture !== undefined && <MallPicture uri={picture} style={styles.picture} />}
          <Text numberOfLines={1} style={[styles.text, !onClear && styles.capitals]}>
            {text}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  heading: { height: 46, flexDirection: 'row', alignItems: 'center', paddingLeft: 15 },
  title: { flex: 1, fontFamily: FONT.BOLD, fontSize: 14 },
  clear: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 15 },
  clearLabel: { fontSize: 12, color: MALL_COLOR.ORANGE },
  row: {
    height: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 15,
    borderBottomWidth: 1,
    borderBottomColor: MALL_COLOR.BORDER,
  },
  picture: { width: 34, height: 34, borderRadius: 6 },
  text: { flex: 1, color: MALL_COLOR.SECONDARY_TEXT },
  capitals: { textTransform: 'capitalize' },
});
