import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { APP_FLAVOR } from '@/buildInfo';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { CustomTextInput } from '@/common/kit/fields/CustomTextInput';
import { KeyboardScroll } from '@/common/kit/KeyboardScroll';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { useClassicHeader } from '@/common/presets/classic/useClassicHeader';
import { BlackButton } from '@/common/presets/classic/widgets';
import { SIZE } from '@/common/theme/standard';
import { CLIENT } from '@/graphql/clients';
import { onError } from '@/graphql/errorHandlers';
import { GET_DELIVERY_CANCELLATION_CATEGORIES } from '@/graphql/main/deliveries';
import { useTask } from '@/graphql/useTask';
import { Alert } from '@/platform/alert';
import { useRefocus } from '@/utils/useRefocus';
import { onceAnswered, withPatience } from '@/utils/waits';
import { DropDown } from '../../components/DropDown';
import { Spinner } from '../../components/states';
import type { Choice } from '../../model/schedule';
import { deliveryCanceller } from '../model/cancelDelivery';

/** The screen's own two choices; neither is ever sent as a category. */
const NO_REASON: Choice = { label: 'Select a reason', value: '0' };
const OWN_REASON: Choice = { label: 'Others (Please Specify)', value: '999' };

async function readReasons(): Promise<Choice[]> {
  const question = CLIENT.request(GET_DELIVERY_CANCELLATION_CATEGORIES, { filter: { appFlavor: APP_FLAVOR } });
  const answer = await withPatience(question);
  return answer?.getDeliveryCancellationCategories.map(({ id, name }) => ({ label: name, value: id })) ?? [];
}

/** Cancels a delivery with a reason, for consumers and riders alike. */
export function OrderCancellation() {
  const navigation = useAppNavigation();
  const { delivery, onCancelCallback } = useParams<'OrderCancellation'>();
  useClassicHeader('Order Cancellation');
  const [categories, setCategories] = useState<Choice[]>();
  const [reason, setReason] = useState(NO_REASON.value);
  const [isOpen, setOpen] = useState(false);
  const [text, setText] = useState('');

  useEffect(
    () =>
      onceAnswered(readReasons(), (found) => {
        // If the list of reasons can't be read, people can still type their own.
        if (found.length === 0) setReason(OWN_REASON.value);
        setCategories(found);
      }),
    [],
  );
  // Somebody may have left the app to switch the network on.
  useRefocus(async () => categories?.length === 0 && setCategories(await readReasons()));
  const isOwnReason = reason === OWN_REASON.value;
  const [sender] = useState(deliveryCanceller);
  const [cancel, loading] = useTask(sender, {
    onCompleted: (cancelled) => {
      onCancelCallback?.(cancelled);
      navigation.pop();
    },
    onError,
  });

  const confirm = useOneAtATime(async () => {
    const description = text.trim();
    if (reason === NO_REASON.value) return Alert.alert('', 'Please select a reason.');
    if (isOwnReason && !description) return Alert.alert('', 'Please specify a description.');
    const deliveryCancellationCategoryId = isOwnReason ? null : reason;
    await cancel(delivery, { deliveryCancellationCategoryId, description });
  });

  // Reasons that came later would push away what is under a finger.
  if (!categories) return <Spinner />;
  return (
    <KeyboardScroll style={styles.form}>
      <DropDown
        label="Reason"
        choices={[NO_REASON, ...categories, OWN_REASON]}
        value={reason}
        onChange={setReason}
        open={isOpen}
        setOpen={setOpen}
        maxHeight={280}
      />
      <CustomTextInput
        label={`Description (${isOwnReason ? 'Required' : 'Optional'})`}
        placeholder="Description"
        multiline
        height={120}
        value={text}
        onChangeText={setText}
        onFocus={() => setOpen(false)}
      />
      <BlackButton label="Confirm" onPress={confirm} />
      <AlertOverlay visible={loading} />
    </KeyboardScroll>
  );
}

const styles = StyleSheet.create({ form: { padding: SIZE.MARGIN, gap: SIZE.MARGIN } });
