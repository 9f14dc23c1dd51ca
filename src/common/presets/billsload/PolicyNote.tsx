import { Image, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { SUPER_APP_THEME } from '@/common/theme/superApp';
import { info_icon } from '@/common/wallet/images';

const { COLOR } = SUPER_APP_THEME;

interface PolicyNoteProps {
  note1?: string | null;
  note2?: string | null;
}

/** What somebody should know before they pay. */
export function PolicyNote({ note1, note2 }: PolicyNoteProps) {
  if (!note1 && !note2) return null;
  return (
    <View style={styles.note}>
      <Image source={info_icon} style={styles.icon} aria-hidden />
      <View style={styles.texts}>
        {note1 ? <Text style={styles.text}>{note1}</Text> : null}
        {note2 ? <Text style={styles.text}>{note2}</Text> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', gap: 10, padding: 12, backgroundColor: COLOR.LIGHT_YELLOW, borderRadius: 8 },
  icon: { width: 14, height: 14, marginTop: 1 },
  texts: { flex: 1, gap: 6 },
  text: { lineHeight: 18, color: COLOR.ORANGE },
});
