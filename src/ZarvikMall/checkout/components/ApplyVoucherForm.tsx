import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { TextInput } from '@/common/kit/TextInput';
import { useTask } from '@/graphql/useTask';
import { showToast } from '@/platform/toast';
import { toCapitals } from '@/utils/inputFilters';
import { MallButton, PopupModalComponent } from '@/ZarvikMall/components';
import { MallImages } from '@/ZarvikMall/images';
import type { MallCheckoutShopGroup } from '@/ZarvikMall/model/checkoutBody';
import { openMallModal } from '@/ZarvikMall/model/modal';
import { SOMETHING_WENT_WRONG } from '@/ZarvikMall/model/rest';
import { MALL_COLOR } from '@/ZarvikMall/theme';
import { useCheckout } from '../hooks/CheckoutContext';
import { typedVoucherOf } from '../model/checkoutState';

export function ApplyVoucherForm({ group }: { group: MallCheckoutShopGroup }) {
  const [state, { applyVoucher, setTypedVoucher }] = useCheckout();
  const { code = '', error } = typedVoucherOf(state, group.shop.id) ?? {};
  const showError = () => showToast(SOMETHING_WENT_WRONG, 'long');
  const [apply, busy] = useTask(() => applyVoucher(group, code), {
    onCompleted({ outcome }) {
      if (outcome === 'applied') openMallModal({ ModalContent: VoucherApplied, autoCloseEnabled: true });
      if (outcome === 'unsigned') showError();
    },
    onError: showError,
  });

  return (
    <>
      <VoucherField
        placeholder="Enter voucher code (optional)"
        code={code}
        onChange={(text) => setTypedVoucher(group.shop.id, text)}
        onApply={apply}
        error={busy ? undefined : error}
      />
      <PopupModalComponent isVisible={busy} type="Loading" label="Applying Voucher" />
    </>
  );
}

interface VoucherFieldProps {
  placeholder: string;
  code: string;
  onChange: (code: string) => void;
  onApply: () => void;
  error?: string;
  /** Shown between the field and its button. */
  accessory?: ReactNode;
}

export function VoucherField({ placeholder, code, onChange, onApply, error, accessory }: VoucherFieldProps) {
  return (
    <View>
      <View style={[styles.box, Boolean(error) && styles.invalid]}>
        <TextInput
          value={code}
          sanitize={toCapitals}
          onChangeText={onChange}
          onSubmitEditing={() => code && onApply()}
          placeholder={placeholder}
          accessibilityLabel={placeholder}
          autoCapitalize="characters"
          autoCorrect={false}
          style={styles.field}
        />
        {accessory}
        <MallButton
          kind="text"
          label="Apply"
          onPress={() => onApply()}
          delay={0}
          disabled={code === ''}
          color={code ? MALL_COLOR.ORANGE : MALL_COLOR.GRAY}
          labelStyle={styles.apply}
        />
      </View>
      {error ? (
        <Text accessibilityLiveRegion="polite" style={styles.error}>
          {error}
        </Text>
      ) : null}
    </View>
  );
}

function VoucherApplied() {
  return (
    <View style={styles.notice}>
      <Image source={MallImages.success2} style={styles.picture} aria-hidden />
      <Text style={styles.noticeText}>Voucher Applied</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderColor: MALL_COLOR.BORDER, borderRadius: 8 },
  invalid: { borderColor: MALL_COLOR.RED },
  field: { flex: 1, minWidth: 0, height: 44, paddingHorizontal: 12, borderRadius: 8 },
  apply: { fontSize: 13 },
  error: { marginTop: 6, fontSize: 12, color: MALL_COLOR.RED },
  notice: {
    width: 180,
    alignItems: 'center',
    gap: 8,
    padding: 24,
    borderRadius: 16,
    backgroundColor: MALL_COLOR.WHITE,
  },
  picture: { width: 100, height: 100 },
  noticeText: { fontSize: 15, fontWeight: '600', color: MALL_COLOR.ORANGE },
});
