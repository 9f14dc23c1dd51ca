import { Image, StyleSheet, View } from 'react-native';
import { Text } from '../../Text';
import { SUPER_APP_THEME } from '../../theme/superApp';
import { info_icon } from '../images';

interface PolicyNoteProps {
  note1: string;
  note2?: string;
}

/** Rules, limits and cut-off times, beside an information sign. */
export function PolicyNote({ note1, note2 }: PolicyNoteProps) {
  return (
    <View style={styles.note}>
      <Image source={info_icon} style={styles.icon} alt="" />
      <View style={styles.texts}>
        <Text style={styles.text}>{note1}</Text>
        {note2 ? <Text style={styles.text}>{note2}</Text> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', gap: 10, padding: 12, backgroundColor: SUPER_APP_THEME.COLOR.LIGHT_YELLOW },
  icon: { width: 16, height: 16, marginTop: 2 },
  texts: { flex: 1, gap: 8 },
  text: { lineHeight: 19, color: '#F6841F' },
});
