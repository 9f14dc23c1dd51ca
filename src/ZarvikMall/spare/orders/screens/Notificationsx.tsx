import { StyleSheet, View } from 'react-native';
import { useMallHeader } from '../../../hooks/useMallHeader';
import { MALL_COLOR } from '../../../theme';

/** The frame of the notifications as a screen of the stack. It has no route. */
export function ZarvikMallNotificationsx() {
  useMallHeader('Notifications');
  return <View style={styles.screen} />;
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: MALL_COLOR.WHITE } });
