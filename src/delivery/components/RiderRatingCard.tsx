import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Shadow } from '@/common/kit/Shadow';
import { Stars } from '@/common/kit/Stars';
import { Text } from '@/common/kit/Text';
import { YellowIcon } from '@/common/presets/classic/widgets';
import { COLOR, COLORS, FONTS, LIGHT } from '@/common/theme/classic';

interface RiderRatingCardProps {
  driverRating?: { rating: number; feedback?: string | null; createdAt: string } | null;
  /** Who was rated: "C" the customer, anything else the rider. */
  ratingFor: string;
}

export function RiderRatingCard({ driverRating, ratingFor }: RiderRatingCardProps) {
  if (!driverRating) return null;
  const { rating, feedback, createdAt } = driverRating;
  return (
    <Shadow style={styles.card}>
      <Row icon="star">
        <Text style={styles.title}>{ratingFor === 'C' ? 'Customer' : 'Rider'} Rating</Text>
      </Row>
      <Row icon="calendar">
        <Text>{createdAt}</Text>
      </Row>
      <Row icon="star">
        <Stars rating={rating} color={COLOR} emptyColor={LIGHT} />
      </Row>
      {feedback ? (
        <Row icon="file-alt">
          <Text style={styles.feedback}>{feedback}</Text>
        </Row>
      ) : null}
    </Shadow>
  );
}

function Row({ icon, children }: { icon: string; children: ReactNode }) {
  return (
    <View style={styles.row}>
      <YellowIcon set="FontAwesome5" name={icon} size={14} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: COLORS.WHITE, borderRadius: 12, padding: 16, gap: 12 },
  title: { fontFamily: FONTS.BOLD, fontSize: 15 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  feedback: { flex: 1, lineHeight: 19 },
});
