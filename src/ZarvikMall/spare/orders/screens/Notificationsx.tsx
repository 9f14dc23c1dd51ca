import { StyleSheet, View } from 'react-native';
import { useMallHeader } from '@/ZarvikMall/hooks/useMallHeader';
import { MALL_COLOR } from '@/ZarvikMall/theme';

/** An empty screen with the header of the notifications. It has no route. */
export function ZarvikMallNotificationsx() {
  useMallHeader('Notifications');
  return <View style={styles.screen} />;
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: MALL_COLOR.WHITE } });
