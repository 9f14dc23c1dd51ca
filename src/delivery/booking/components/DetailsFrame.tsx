import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useShared } from '@/common/hooks/sharedValue';
import { Dialog } from '@/common/kit/DialogCard';
import { KeyboardScroll } from '@/common/kit/KeyboardScroll';
import { Text } from '@/common/kit/Text';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { YellowButton } from '@/common/presets/superapp/buttons';
import { COLOR, FONT, FONT_SIZE, SIZE } from '@/common/theme/standard';
import { numberFormat } from '@/utils/amounts';
import { Page } from '../../components/Page';
import type { Pricing } from '../model/pricing';
import { PaymentMethodForm } from './choiceForms';
import { Footer } from './Footer';
import { PaymentMethodSheet, type WalletService } from './PaymentMethodSheet';

interface DetailsFrameProps {
  service: WalletService;
  pricing: Pricing;
  /** What the footer shows, in pesos. */
  total: number | undefined;
  confirmLabel: string;
  onConfirm: () => void;
  busy: boolean;
  /** Those of the fields. */
  sheets: ReactNode;
  /** The fields under the payment method. */
  children: ReactNode;
}

/** What the details of parcels and errands have in common: how it is paid, the total, and the way on. */
export function DetailsFrame({
  service,
  pricing,
  total,
  confirmLabel,
  onConfirm,
  busy,
  sheets,
  children,
}: DetailsFrameProps) {
  const price = useShared(pricing.state);
  const [choosingMethod, setChoosingMethod] = useState(false);

  function chooseMethod() {
    setChoosingMethod(true);
    // The last reading may have failed, and a wallet may have come since.
    pricing.getWalletBalance();
  }

  return (
    <Page>
      <KeyboardScroll style={styles.fields}>
        <PaymentMethodForm value={price.paymentMethod} onPress={chooseMethod} />
        {children}
      </KeyboardScroll>
      <Footer>
        <View style={styles.total}>
          <Text style={styles.amount}>Total</Text>
          {total ? <Text style={[styles.amount, styles.accent]}>PHP {numberFormat(total)}</Text> : null}
        </View>
        <YellowButton label={confirmLabel} delay={1000} onPress={onConfirm} />
      </Footer>
      <PaymentMethodSheet
        visible={choosingMethod}
        onClose={() => setChoosingMethod(false)}
        onChange={pricing.setPaymentMethod}
        service={service}
        hasWallet={price.hasWallet}
        balance={price.walletBalance}
        hasFailed={price.hasBalanceFailed}
        price={price.total}
        getWalletBalance={pricing.getWalletBalance}
      />
      {sheets}
      <Dialog
        visible={price.insufficientFunds}
        picture={require('@/assets/zarvikwallet-assets/error.png')}
        title="Insufficient Funds"
        message="Please cash in to continue using zarvikwallet. Payment method will be changed into cash."
        buttons={[{ label: 'OK', delay: 0, onPress: pricing.closeNotice }]}
        onBack={pricing.closeNotice}
      />
      <AlertOverlay visible={busy} />
    </Page>
  );
}

const styles = StyleSheet.create({
  fields: { padding: SIZE.MARGIN, gap: SIZE.MARGIN },
  total: { flexDirection: 'row', justifyContent: 'space-between' },
  amount: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.XL },
  accent: { color: COLOR.ORANGE },
});
