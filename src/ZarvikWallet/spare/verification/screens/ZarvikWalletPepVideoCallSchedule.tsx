import { useState } from 'react';
import { View } from 'react-native';
import { sanitizeLocalNumber } from '@/common/contacts/mobileNumber';
import { LoadingIndicator } from '@/common/kit/LoadingIndicator';
import { Text } from '@/common/kit/Text';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { YellowButton } from '@/common/presets/superapp/buttons';
import { CustomRadioButton, CustomTextInput } from '@/common/presets/wallet/fields';
import { useOlderWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { COLOR, SIZE } from '@/common/theme/standard';
import { FormPage, Label } from '@/ZarvikWallet/verification/components/FormPage';
import { ChannelList } from '@/ZarvikWallet/verification/components/pep/ChannelList';
import { useChannelForm } from '@/ZarvikWallet/verification/hooks/useChannelForm';
import {
  DAYS,
  DEFAULT_SCHEDULE,
  modifyPlaceholderAccordingToChannel,
  TIMES,
} from '@/ZarvikWallet/verification/model/videoCall';
import { LOCAL_NUMBER } from '../model/localNumber';

const DAY_CHOICES = DAYS.map((day) => ({ ...day, display: day.label }));
const TIME_CHOICES = [
  { ...TIMES[0], display: '8:00am - 12:00nn' },
  { ...TIMES[1], display: '1:00pm - 5:00pm' },
];

/** Asks when and how to make the video call. Stores the answers in the `pepInfo` of the screen that opened this one. */
export function ZarvikWalletPepVideoCallSchedule() {
  useOlderWalletHeader('PEP Video Call Schedule');
  const navigation = useAppNavigation();
  const form = useChannelForm(useParams<'ZarvikWalletPepVideoCallSchedule'>(), LOCAL_NUMBER);
  const [schedule, setSchedule] = useState(DEFAULT_SCHEDULE);
  const { channelName } = form.selectedCallChannel;
  if (form.callChannels.length === 0) return <LoadingIndicator isLoading isFlex size="small" />;

  const submit = (
    <View style={{ padding: SIZE.MARGIN }}>
      <YellowButton label="Submit" onPress={() => form.submit(schedule) && navigation.pop()} />
    </View>
  );
  return (
    <FormPage banner={null} footer={channelName ? submit : null}>
      <ChannelList
        channels={form.callChannels}
        chosen={channelName}
        pictureOf={({ logo }) => (logo ? { uri: logo } : undefined)}
        color={COLOR.YELLOW}
        onPress={(channel) => {
          form.chooseChannel(channel);
          setSchedule(DEFAULT_SCHEDULE);
        }}
      >
        {({ contactDescription }) => (
          <>
            <CustomTextInput
              placeholder={`Enter ${modifyPlaceholderAccordingToChannel(channelName)} here...`}
              keyboardType={contactDescription === 'number' ? 'number-pad' : 'default'}
              value={form.numberOrLink}
              errorMessage={form.errorMessage}
              onChangeText={(text) =>
                form.changeContact(
                  contactDescription === 'number' ? sanitizeLocalNumber(text, form.numberOrLink) : text,
                )
              }
            />
            <Label text="Pick day and time" />
            <View>
              <Text>Day:</Text>
              <CustomRadioButton
                multipleLabel={false}
                data={DAY_CHOICES}
                selected={schedule.selectedDay.value}
                onPress={(_, selectedDay) => setSchedule({ ...schedule, selectedDay })}
              />
            </View>
            <View>
              <Text>Time:</Text>
              <CustomRadioButton
                multipleLabel={false}
                data={TIME_CHOICES}
                selected={schedule.selectedTime.value}
                onPress={(_, selectedTime) => setSchedule({ ...schedule, selectedTime })}
              />
            </View>
          </>
        )}
      </ChannelList>
    </FormPage>
  );
}
