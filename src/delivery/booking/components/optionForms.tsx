import type { Ref } from 'react';
import { Image, Platform, StyleSheet, Switch, View } from 'react-native';
import { CustomTextInput } from '@/common/kit/fields/CustomTextInput';
import { Text } from '@/common/kit/Text';
import type { TextInputHandle } from '@/common/kit/TextInput';
import { useAppNavigation } from '@/common/navigation/hooks';
import { useAlert } from '@/common/overlay/AlertProvider';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { COLOR, FONT, SIZE } from '@/common/theme/standard';
import { SUPER_APP_THEME } from '@/common/theme/superApp';
import type { VoucherRecord } from '@/graphql/vouchers/vouchers';
import { useAppSelector } from '@/store';
import { Band } from '../../components/Card';
import { Chevron, Icon } from '../../components/Icon';
import type { Amount } from '../model/draft';
import { typedPesos } from '../model/entryRules';

interface FormProps<Value> {
  value: Value;
  onChange: (value: Value) => void;
}

function SwitchRow({ title, lines, value, onChange }: FormProps<boolean> & { title: string; lines: string[] }) {
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {lines.map((line) => (
          <Text key={line} style={styles.line}>
            {line}
          </Text>
        ))}
      </View>
      <Switch
        accessibilityLabel={title}
        value={value}
        onValueChange={onChange}
        trackColor={{ false: COLOR.MEDIUM, true: COLOR.YELLOW }}
        thumbColor={COLOR.WHITE}
        {...Platform.select({ web: { activeThumbColor: COLOR.ORANGE } })}
      />
    </View>
  );
}

/** `fee` in whole pesos; by default the server's setting. */
export function ExpressDeliveryForm({ fee, ...choice }: FormProps<boolean> & { fee?: string }) {
  const setting = useAppSelector((state) => state.constants.expressDeliveryFee);
  const line = `Add PHP ${fee ?? setting}.00. Your order will be placed at a higher priority.`;
  return <SwitchRow title="Express Delivery" lines={[line]} {...choice} />;
}

export function NotesToRiderForm({ value, onChange, ref }: FormProps<string> & { ref?: Ref<TextInputHandle> }) {
  return (
    <CustomTextInput
      ref={ref}
      label="Notes to Rider"
      placeholder="ex. Fragile etc."
      value={value}
      onChangeText={onChange}
    />
  );
}

/** For money that the rider collects at the door, which has a limit. */
export function PesoField({ value, onChange, ...field }: FormProps<Amount> & { label: string; placeholder: string }) {
  const alert = useAlert();
  const maximum = useAppSelector((state) => state.constants.maxCashOnDelivery);
  const shown = value === 0 ? '' : String(value);

  function change(text: string) {
    const next = typedPesos(shown, text, maximum);
    if (next === undefined) alert({ message: 'Please enter a valid amount.' });
    onChange(next ?? '');
  }

  return <CustomTextInput {...field} keyboardType="decimal-pad" value={shown} onChangeText={change} />;
}

interface CashOnDeliveryFormProps extends FormProps<boolean> {
  amount: Amount;
  onAmountChange: (amount: Amount) => void;
}

export function CashOnDeliveryForm({ amount, onAmountChange, ...choice }: CashOnDeliveryFormProps) {
  const { cashOnDeliveryFee, maxCashOnDelivery } = useAppSelector((state) => state.constants);
  const lines = [
    `Add PHP ${cashOnDeliveryFee}.00 Cash on Delivery service fee.`,
    'Rider pays sender and collect cash from recipient.',
  ];
  return (
    <>
      <SwitchRow title="Cash on Delivery" lines={lines} {...choice} />
      {choice.value && (
        <PesoField
          label="Cash on Delivery Amount"
          placeholder={`Max Amount: PHP ${maxCashOnDelivery}.00`}
          value={amount}
          onChange={onAmountChange}
        />
      )}
    </>
  );
}

export function PromoCodeForm({ value, onChange }: FormProps<string>) {
  return (
    <CustomTextInput
      label="Promo Code"
      placeholder="ex. ZARVIK2020"
      autoCapitalize="characters"
      value={value}
      onChangeText={onChange}
    />
  );
}

interface DeliveryVouchersRowProps {
  selectedVoucher: VoucherRecord | null;
  setSelectedVoucher: (voucher: VoucherRecord | null) => void;
}

export function DeliveryVouchersRow({ selectedVoucher, setSelectedVoucher }: DeliveryVouchersRowProps) {
  const navigation = useAppNavigation();
  const press = () =>
    selectedVoucher ? setSelectedVoucher(null) : navigation.navigate('DeliveryVouchers', { setSelectedVoucher });
  return (
    <View>
      <Band />
      <View style={[styles.row, styles.vouchers]}>
        <Image source={require('../../assets/Voucher.png')} style={styles.voucher} aria-hidden />
        <Text style={[styles.title, styles.texts]}>Vouchers</Text>
        <ThrottledOpacity onPress={press} style={[styles.choice, selectedVoucher && styles.chip]}>
          <Text numberOfLines={1} style={styles.choiceText}>
            {selectedVoucher?.name ?? 'Select or Enter Code'}
          </Text>
          {selectedVoucher ? <Icon name="times" size={13} color={COLOR.ORANGE} /> : <Chevron />}
        </ThrottledOpacity>
      </View>
      <Band />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: FONT.BOLD, color: SUPER_APP_THEME.COLOR.ALMOST_BLACK },
  line: { fontSize: 12, lineHeight: 16, color: COLOR.DARK },
  vouchers: { paddingHorizontal: SIZE.MARGIN, paddingVertical: 8 },
  voucher: { width: 24, height: 24 },
  choice: { maxWidth: '60%', height: 36, flexDirection: 'row', alignItems: 'center', gap: 8 },
  chip: { paddingHorizontal: 12, borderWidth: 1, borderColor: COLOR.ORANGE, borderRadius: 18 },
  choiceText: { flexShrink: 1, color: COLOR.ORANGE },
});
