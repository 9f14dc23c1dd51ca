import { StyleSheet, View } from 'react-native';
import { QrCode } from '../kit/QrCode';
import { ICON_SET, VectorIcon } from '../kit/VectorIcon';
import { useAppNavigation } from '../navigation/hooks';
import { ThrottledOpacity } from '../presets/superapp/touchables';
import { COLOR } from '../theme/standard';
import { Avatar } from './Avatar';

/** The top of a profile: the picture beside a QR code. A press on the picture changes it. */
export function ProfileTiles({ code }: { code: string | null | undefined }) {
  const navigation = useAppNavigation();
  return (
    <View style={styles.tiles}>
      <ThrottledOpacity
        onPress={() => navigation.push('ChangeProfilePicture', { label: ['Change', 'Profile Picture'] })}
        accessibilityLabel="Change profile picture"
        style={styles.tile}
      >
        <Avatar style={StyleSheet.absoluteFill} />
        <View style={styles.pencil}>
          <VectorIcon iconSet={ICON_SET.FontAwesome5} name="pen" size={12} color={COLOR.BLACK} />
        </View>
      </ThrottledOpacity>
      <View style={[styles.tile, styles.qrTile]}>
        {code ? <QrCode value={code} size={116} accessibilityLabel="Your QR code" /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', justifyContent: 'center', gap: 20 },
  tile: { flex: 1, maxWidth: 180, aspectRatio: 1, borderRadius: 16, overflow: 'hidden' },
  qrTile: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR.LIGHT },
  pencil: { position: 'absolute', right: 8, bottom: 8, padding: 8, borderRadius: 14, backgroundColor: COLOR.YELLOW },
});
