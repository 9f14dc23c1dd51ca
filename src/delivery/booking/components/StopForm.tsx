import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '@/common/kit/Button';
import { CustomTextInput } from '@/common/kit/fields/CustomTextInput';
import { FieldFrame, fieldBoxStyle, valueStyle } from '@/common/kit/fields/FieldFrame';
import { MobileNumberInput } from '@/common/kit/fields/numberInputs';
import { KeyboardScroll } from '@/common/kit/KeyboardScroll';
import { Text } from '@/common/kit/Text';
import { shortAddress } from '@/common/places/PredictionRow';
import type { PlacePrediction } from '@/common/places/placeServices';
import { YellowButton } from '@/common/presets/superapp/buttons';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { COLOR, FONT_SIZE, SIZE } from '@/common/theme/standard';
import { Chevron, Icon, RecipientPin } from '@/delivery/components/Icon';
import { MapPreview } from '@/delivery/components/MapPreview';
import { Page } from '@/delivery/components/Page';
import { TitleAndDetail } from '@/delivery/components/StopPair';
import { positionOf } from '@/delivery/model/position';
import type { StopFormState } from '../hooks/useStopForm';
import { Footer } from './Footer';

/** The address and the contact of a stop. */
export function StopForm({ form, pinColor = COLOR.YELLOW }: { form: StopFormState; pinColor?: string }) {
  const { stop, changeStop, changeContact } = form;
  const addressBook = (
    <Button
      label="Address Book"
      kind="outline"
      height={28}
      delay={1000}
      onPress={form.openAddressBook}
      style={styles.addressBook}
      labelStyle={styles.addressBookLabel}
    />
  );

  return (
    <Page>
      <KeyboardScroll style={styles.fields}>
        {stop.latitude !== null && (
          <MapPreview
            position={positionOf(stop)}
            marker={<Icon name="map-marker-alt" size={28} color={pinColor} />}
            label="Move the pin"
            onPress={form.openMap}
          />
        )}
        <FieldFrame label="Location">
          <Pressable
            onPress={form.startSearch}
            accessibilityRole="button"
            accessibilityLabel={`Location: ${stop.formattedAddress}`}
            style={fieldBoxStyle({})}
          >
            <Icon name="map-marker-alt" color={pinColor} />
            <Text numberOfLines={1} style={[valueStyle, styles.address]}>
              {stop.formattedAddress}
            </Text>
            <Chevron />
          </Pressable>
        </FieldFrame>
        <CustomTextInput
          label="Landmark"
          placeholder="ex. Your complete address or nearby landmark."
          multiline
          height={64}
          value={stop.landmark}
          onChangeText={(landmark) => changeStop({ landmark })}
        />
        <CustomTextInput
          label="Contact Person"
          placeholder="ex. Juan dela Cruz"
          value={stop.name}
          onChangeText={(name) => changeContact({ name })}
          trailing={addressBook}
        />
        <MobileNumberInput
          label="Contact Person's Number"
          placeholder="9151234567"
          value={stop.mobile}
          onChangeText={(mobile) => changeContact({ mobile })}
        />
      </KeyboardScroll>
      <Footer>
        <YellowButton label="Confirm Information" delay={1000} onPress={form.confirm} />
      </Footer>
    </Page>
  );
}

interface PredictionProps {
  prediction: PlacePrediction;
  hasMarker?: boolean;
  onPress: (prediction: PlacePrediction) => void;
}

export function Prediction({ prediction, hasMarker = false, onPress }: PredictionProps) {
  return (
    <ThrottledOpacity delay={1000} onPress={() => onPress(prediction)} style={styles.prediction}>
      {hasMarker && <RecipientPin />}
      <View style={styles.address}>
        <TitleAndDetail title={shortAddress(prediction.formattedAddress, 1)} detail={prediction.formattedAddress} />
      </View>
      <Chevron />
    </ThrottledOpacity>
  );
}

export const SEARCH_BAR: ViewStyle = { padding: SIZE.MARGIN };

const styles = StyleSheet.create({
  fields: { padding: SIZE.MARGIN, gap: 14 },
  address: { flex: 1 },
  addressBook: { borderRadius: 6, paddingHorizontal: 8, marginRight: -4 },
  addressBookLabel: { fontSize: FONT_SIZE.S },
  prediction: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: SIZE.MARGIN,
    borderBottomWidth: 1,
    borderColor: COLOR.LIGHT,
  },
});
