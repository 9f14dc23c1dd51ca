import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { COLOR, FONT } from '@/common/theme/standard';
import type { DeliveryStop } from '@/graphql/main/deliveryFields';
import { ThinDivider } from './Card';
import { RecipientPin, SenderPin } from './Icon';

/** Where a delivery starts and where it ends, joined by a dotted line. */
export function StopPair({ sender, recipient }: { sender: ReactNode; recipient: ReactNode }) {
  return (
    <View style={styles.pair}>
      <View style={styles.route}>
        <SenderPin />
        {[0, 1, 2, 3, 4, 5, 6].map((dot) => (
          <View key={dot} style={styles.dot} />
        ))}
        <RecipientPin />
      </View>
      <View style={styles.stops}>
        <View style={styles.stop}>{sender}</View>
        <ThinDivider />
        <View style={styles.stop}>{recipient}</View>
      </View>
    </View>
  );
}

export function TitleAndDetail({ title, detail }: { title: string; detail?: string }) {
  return (
    <View style={styles.titleAndDetail}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {detail ? (
        <Text numberOfLines={1} style={styles.detail}>
          {detail}
        </Text>
      ) : null}
    </View>
  );
}

type NamedStop = Pick<DeliveryStop, 'name' | 'formattedAddress'>;

/** Both stops by name and address. */
export function NamedStops({ senderStop, recipientStop }: { senderStop: NamedStop; recipientStop: NamedStop }) {
  return (
    <StopPair
      sender={<TitleAndDetail title={senderStop.name} detail={senderStop.formattedAddress} />}
      recipient={
        recipientStop.name ? (
          <TitleAndDetail title={recipientStop.name} detail={recipientStop.formattedAddress} />
        ) : (
          <TitleAndDetail title="Recipient" />
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 10 },
  route: { width: 24, alignItems: 'center', justifyContent: 'space-between', paddingVertical: 17 },
  dot: { width: 2, height: 2, borderRadius: 1, backgroundColor: COLOR.MEDIUM },
  stops: { flex: 1 },
  stop: { minHeight: 52, justifyContent: 'center' },
  titleAndDetail: { flexShrink: 1, gap: 2 },
  title: { fontFamily: FONT.BOLD, fontSize: 14 },
  detail: { fontSize: 12, color: COLOR.DARK },
});
