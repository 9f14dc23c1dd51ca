import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { APP_FLAVOR } from '@/buildInfo';
import { onError } from '@/common/errors/errorAlerts';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { CustomTextInput } from '@/common/kit/fields/CustomTextInput';
import { KeyboardScroll } from '@/common/kit/KeyboardScroll';
import { Stars } from '@/common/kit/Stars';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { useClassicHeader } from '@/common/presets/classic/useClassicHeader';
import { BlackButton } from '@/common/presets/classic/widgets';
import { SIZE } from '@/common/theme/standard';
import { Card } from '@/delivery/components/Card';
import { useTask } from '@/graphql/useTask';
import { Alert } from '@/platform/alert';
import { sendRating } from '../model/sendRating';

const RATES_RIDER = APP_FLAVOR === 'C';
const BRAND = RATES_RIDER ? 'ZEDA ' : '';

/** The consumer rates the rider, and the rider the consumer. */
export function DeliveryRating() {
  const navigation = useAppNavigation();
  const { delivery, onDeliveryRated } = useParams<'DeliveryRating'>();
  useClassicHeader('Delivery Rating');
  const [rating, setRating] = useState(0);
  const [feedback, setFeedback] = useState('');

  const [send, sending] = useTask(sendRating, {
    onCompleted: (ratings) => {
      onDeliveryRated?.(ratings);
      navigation.pop();
    },
    onError,
  });

  const submit = useOneAtATime(async () => {
    if (rating === 0) Alert.alert('', 'Please select star rating.');
    else await send({ delivery, rating, feedback, flavor: APP_FLAVOR });
  });

  return (
    <KeyboardScroll style={styles.page}>
      <Card icon="star" title={[RATES_RIDER ? 'ZEDA' : 'Overall', 'Rating']}>
        <Stars rating={rating} onChange={setRating} size={36} gap={14} style={styles.stars} />
      </Card>
      <Card icon="file-alt" title={['Share Your', `${BRAND}Experience`]}>
        <CustomTextInput
          placeholder={`Share your ${BRAND}experience with this delivery.`}
          multiline
          height={190}
          value={feedback}
          onChangeText={setFeedback}
        />
      </Card>
      <BlackButton label="Submit Rating" onPress={submit} />
      <AlertOverlay visible={sending} />
    </KeyboardScroll>
  );
}

const styles = StyleSheet.create({
  page: { padding: SIZE.MARGIN, gap: SIZE.MARGIN },
  stars: { justifyContent: 'center' },
});
