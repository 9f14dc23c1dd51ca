import type { ReactNode } from 'react';
import { Image, Platform, Pressable, ScrollView, StyleSheet, Switch, View } from 'react-native';
import { ICON_SET, VectorIcon } from '@/common/parts/VectorIcon';
import { ThrottledOpacity } from '@/common/superapp/touchables';
import { Text } from '@/common/Text';
import { TextInput } from '@/common/TextInput';
import { COLOR, FONT, FONT_SIZE, SIZE } from '@/common/theme/standard';
import type { AddressErrors } from '../../hooks/useAddressForm';
import { type AddressFields, mobileDigits } from './addressRules';

const LONGEST_LANDMARK = 320;

/** Browsers have a colour of their own for a switch that is on. */
const WHITE_THUMB: object = Platform.OS === 'web' ? { activeThumbColor: COLOR.WHITE } : {};

interface AddressFormProps {
  fields: AddressFields;
  onChange: (changes: Partial<AddressFields>) => void;
  errors: AddressErrors;
  formattedAddress: string | undefined;
  /** Whether the address can be made the default. */
  showsToggle: boolean;
  onSearchMap: () => void;
  onPressContacts: () => void;
  /** Stands above the fields. */
  children: ReactNode;
}

export function AddressForm({
  fields,
  onChange,
  errors,
  formattedAddress,
  showsToggle,
  onSearchMap,
  onPressContacts,
  children,
}: AddressFormProps) {
  return (
    <ScrollView style={styles.scroll} contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
      {children}
      {fields.kind === 'Custom' && (
        <Field label="Address Name" error={errors.label}>
          <TextInput
            value={fields.label}
            onChangeText={(label) => onChange({ label })}
            accessibilityLabel="Address Name"
            style={[styles.box, errors.label !== undefined && styles.refused]}
          />
        </Field>
      )}
      <Field label="Address" error={errors.address}>
        <Pressable
          onPress={onSearchMap}
          accessibilityRole="button"
          accessibilityLabel={`Address ${formattedAddress ?? ''}`}
          style={[styles.box, styles.address, errors.address !== undefined && styles.refused]}
        >
          <Text numberOfLines={2} style={styles.addressText}>
            {formattedAddress}
          </Text>
          <Image
            source={require('@/assets/images/location/DestinationIcon.png')}
            style={styles.icon}
            resizeMode="contain"
            alt=""
          />
        </Pressable>
      </Field>
      <Field
        label="Landmark (optional)"
        hint="Complete address or landmark of nearby location for accurate and faster delivery."
      >
        <TextInput
          value={fields.landmark}
          onChangeText={(landmark) => onChange({ landmark })}
          maxLength={LONGEST_LANDMARK}
          placeholder="e.g. In front of sari-sari station "
          accessibilityLabel="Landmark"
          style={styles.box}
        />
      </Field>
      {showsToggle && (
        <View style={styles.toggle}>
          <Text style={styles.label}>Set as default address</Text>
          <Switch
            value={fields.isDefault}
            onValueChange={(isDefault) => onChange({ isDefault })}
            trackColor={{ true: COLOR.ORANGE, false: COLOR.MEDIUM }}
            thumbColor={COLOR.WHITE}
            {...WHITE_THUMB}
            accessibilityLabel="Set as default address"
          />
        </View>
      )}
      <Text style={styles.heading}> Contact Details (optional)</Text>
      <Field label="Contact Name">
        <TextInput
          value={fields.contactName}
          onChangeText={(contactName) => onChange({ contactName })}
          accessibilityLabel="Contact Name"
          style={styles.box}
        />
      </Field>
      <Field label="Mobile Number">
        <View style={styles.mobile}>
          <View style={[styles.box, styles.number]}>
            <Text style={styles.prefix}>+63</Text>
            <TextInput
              value={fields.contactNumber}
              onChangeText={(text) => onChange({ contactNumber: mobileDigits(text) })}
              keyboardType="number-pad"
              accessibilityLabel="Mobile Number"
              style={styles.digits}
            />
          </View>
          <ThrottledOpacity
            onPress={onPressContacts}
            delay={4000}
            accessibilityLabel="Choose from contacts"
            style={styles.contacts}
          >
            <VectorIcon iconSet={ICON_SET.FontAwesome5} name="address-book" size={20} color={COLOR.WHITE} />
          </ThrottledOpacity>
        </View>
      </Field>
    </ScrollView>
  );
}

interface FieldProps {
  label: string;
  hint?: string;
  error?: string;
  children: ReactNode;
}

function Field({ label, hint, error, children }: FieldProps) {
  return (
    <View style={styles.field}>
      <Text style={styles.label}>{label}</Text>
      {hint && <Text style={styles.hint}>{hint}</Text>}
      {children}
      {error !== undefined && <Text style={styles.error}>{error}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  scroll: { flex: 1 },
  form: { padding: SIZE.MARGIN },
  field: { marginBottom: 16, gap: 6 },
  label: { fontFamily: FONT.SEMI_BOLD },
  hint: { fontSize: 12, lineHeight: 16, color: COLOR.DARK },
  box: {
    height: 46,
    paddingHorizontal: 12,
    paddingVertical: 0,
    borderWidth: 1,
    borderColor: COLOR.MEDIUM,
    borderRadius: 10,
    backgroundColor: COLOR.WHITE,
  },
  refused: { borderColor: COLOR.RED },
  error: { color: COLOR.RED },
  address: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 8 },
  addressText: { flex: 1, lineHeight: 19 },
  icon: { width: 20, height: 20 },
  toggle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 20 },
  heading: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.L, marginBottom: 12 },
  mobile: { flexDirection: 'row', gap: 8 },
  number: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  prefix: { color: COLOR.DARK },
  digits: { flex: 1, minWidth: 0, height: 42, paddingVertical: 0 },
  contacts: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.ORANGE,
    borderRadius: 10,
  },
});
