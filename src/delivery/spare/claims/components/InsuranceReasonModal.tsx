import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DialogCard } from '@/common/kit/DialogCard';
import { CustomTextInput } from '@/common/kit/fields/CustomTextInput';
import { Layer } from '@/common/kit/Layer';
import { RadioGroup } from '@/common/kit/RadioGroup';
import { COLOR } from '@/common/theme/standard';

const OTHERS = '5';
const REASONS = [
  { value: '0', label: 'Parcel was damaged' },
  { value: '1', label: 'Parcel was not delivered or the parcel was lost' },
  { value: '2', label: 'Driver is not reachable' },
  { value: '3', label: 'Driver or parcel was involved in an accident' },
  { value: '4', label: 'Parcel is not the same and/or was replaced by a different product' },
  { value: OTHERS, label: 'Others' },
];

interface InsuranceReasonModalProps {
  isVisible: boolean;
  setVisible: (visible: boolean) => void;
  /** Gets the chosen row, or what was typed for "Others". */
  confirmButton: (reason: (typeof REASONS)[number] | string) => void;
  confirmButtonOtherReason: (value: string) => void;
}

/** A choice among more reasons than the form has. */
export function InsuranceReasonModal(props: InsuranceReasonModalProps) {
  const { isVisible, setVisible, confirmButton, confirmButtonOtherReason } = props;
  const [value, setValue] = useState<string>();
  const [otherReason, setOtherReason] = useState('');
  const reason = REASONS.find((each) => each.value === value);

  function cancel() {
    setVisible(false);
    setValue(undefined);
    setOtherReason('');
  }

  function confirm() {
    setVisible(!isVisible);
    if (reason && value !== OTHERS) return confirmButton(reason);
    confirmButton(otherReason);
    confirmButtonOtherReason(OTHERS);
  }

  return (
    <Layer visible={isVisible} position="fill" onBack={cancel}>
      <View style={styles.middle}>
        <DialogCard
          title="Reason of Filing a Claim"
          buttons={[
            { label: 'Cancel', kind: 'outline', delay: 500, onPress: cancel },
            {
              label: 'Confirm',
              delay: 500,
              onPress: confirm,
              disabled: !reason,
              color: reason ? undefined : COLOR.MEDIUM,
            },
          ]}
        >
          <View style={styles.list}>
            <RadioGroup options={REASONS} value={value} onChange={setValue} />
            {value === OTHERS && (
              <CustomTextInput
                autoFocus
                multiline
                placeholder="Enter your reason"
                maxLength={320}
                height={120}
                value={otherReason}
                onChangeText={setOtherReason}
              />
            )}
          </View>
        </DialogCard>
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  list: { alignSelf: 'stretch', marginTop: 8 },
});
