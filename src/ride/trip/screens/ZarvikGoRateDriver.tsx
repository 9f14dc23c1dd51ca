import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Image, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { onError } from '@/common/errors/errorAlerts';
import { KeyboardScroll } from '@/common/kit/KeyboardScroll';
import { Stars } from '@/common/kit/Stars';
import { Text } from '@/common/kit/Text';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { DRIVER_RATING } from '@/graphql/main/rideDrivers';
import { useRequest } from '@/graphql/useRequest';
import { useKeyboard } from '@/platform/keyboard';
import { FloatingBack, LAYOUT, RideButton, TEXT } from '@/ride/shared/components/kit';
import { NoteInput } from '@/ride/shared/components/NoteInput';
import { okButton, RideDialog } from '@/ride/shared/components/RideDialog';
import { startOver } from '@/ride/shared/model/rideStack';

const RATING_LABELS = ['Poor', 'Fair', 'Good', 'Very Good', 'Excellent'];

const COMPLIMENTS = {
  'Winning Service': require('@/ride/assets/Feedback1.png'),
  'Squeaky Clean': require('@/ride/assets/Feedback2.png'),
  'Comfortable Ride': require('@/ride/assets/Feedback3.png'),
  'Friendly Driver': require('@/ride/assets/Feedback4.png'),
  'Great Music': require('@/ride/assets/Feedback5.png'),
  'Love the Amenities': require('@/ride/assets/Feedback6.png'),
};

export function ZarvikGoRateDriver() {
  const navigation = useAppNavigation();
  const { booking } = useParams<'ZarvikGoRateDriver'>();
  // This screen is also registered as `RateDriver`, which has a native header.
  const hasHeader = useRoute().name === 'RateDriver';
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const keyboard = useKeyboard();
  const [rating, setRating] = useState(5);
  const [tags, setTags] = useState<string[]>([]);
  const [feedback, setFeedback] = useState('');
  const [isSent, setSent] = useState(false);
  const [sendRating, { loading }] = useRequest(DRIVER_RATING, { onCompleted: () => setSent(true), onError });

  const toggle = (tag: string) => setTags(tags.includes(tag) ? tags.filter((other) => other !== tag) : [...tags, tag]);
  const submit = () =>
    sendRating({
      input: {
        rating,
        feedback,
        feedbackIcon: tags.join(','),
        bookingId: booking.id,
        forZarDriverUserId: Number(booking.driverUserId),
      },
    });

  return (
    <View style={LAYOUT.screen}>
      <KeyboardScroll style={[styles.page, { paddingTop: hasHeader ? 8 : top + 40, paddingBottom: bottom + 16 }]}>
        <View style={[styles.title, keyboard > 0 && { marginTop: -height / 10 }]}>
          <Text accessibilityRole="header" style={TEXT.total}>
            How was your driver?
          </Text>
          <Text style={TEXT.heading}>{RATING_LABELS[rating - 1]}</Text>
          <Stars rating={rating} onChange={setRating} size={35} />
          <Text style={TEXT.centered}>Your feedback helps us to improve our service.</Text>
        </View>
        <View style={styles.compliments}>
          {Object.entries(COMPLIMENTS).map(([tag, picture]) => (
            <Pressable
              key={tag}
              accessibilityRole="checkbox"
              aria-checked={tags.includes(tag)}
              onPress={() => toggle(tag)}
              style={styles.compliment}
            >
              <Image source={picture} style={[styles.picture, !tags.includes(tag) && styles.unselected]} aria-hidden />
              <Text style={[TEXT.small, TEXT.centered, tags.includes(tag) && TEXT.amount]}>{tag}</Text>
            </Pressable>
          ))}
        </View>
        <NoteInput
          placeholder="Write your feedback"
          value={feedback}
          onChangeText={setFeedback}
          style={styles.feedback}
        />
        <RideButton label="Submit" delay={0} onPress={submit} />
      </KeyboardScroll>
      {!hasHeader && <FloatingBack />}
      <AlertOverlay visible={loading} />
      <FeedbackModal showModal={isSent} rateDriverDone={() => startOver(navigation)} />
    </View>
  );
}

function FeedbackModal({ showModal, rateDriverDone }: { showModal: boolean; rateDriverDone: () => void }) {
  const text = 'Thank you for riding with us.\nHave a great day, ka-zarvik!';
  return (
    <RideDialog
      visible={showModal}
      kind="success"
      title="Feedback Sent"
      text={text}
      buttons={okButton(rateDriverDone)}
    />
  );
}

const styles = StyleSheet.create({
  page: { justifyContent: 'center', gap: 20, paddingHorizontal: 16 },
  title: { alignItems: 'center', gap: 8 },
  compliments: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 14 },
  compliment: { width: '33.3%', alignItems: 'center', gap: 6 },
  picture: { width: 70, height: 70 },
  unselected: { opacity: 0.5 },
  feedback: { height: 100 },
});
