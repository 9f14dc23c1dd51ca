import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '@/common/kit/Text';
import { HeaderImageBackground, HeaderTitle } from '@/common/presets/wallet/headers';
import { FONT } from '@/common/theme/standard';
import { useMyWallet } from '@/ZarvikWallet/foundation/hooks/useMyWallet';
import { BALANCE_CAPTIONS } from '@/ZarvikWallet/foundation/model/formTexts';
import { formatWithCurrency } from '@/ZarvikWallet/foundation/model/receiptRows';
import { FUND_TRANSFER } from '../model/cashOutPayment';

/** A header with a balance under the title, for screens that hide the navigator's header. */
export function BalanceHeader({ title, balanceKind }: { title?: string; balanceKind: keyof typeof BALANCE_CAPTIONS }) {
  const { top } = useSafeAreaInsets();
  const myWallet = useMyWallet();
  return (
    <View style={{ height: top + 130 }}>
      <HeaderImageBackground>
        <HeaderTitle label={title ?? FUND_TRANSFER} />
        <View style={styles.balance}>
          <Text style={styles.amount}>{formatWithCurrency(myWallet[balanceKind] || 0, myWallet.currency)}</Text>
          <Text>{BALANCE_CAPTIONS[balanceKind]}</Text>
        </View>
      </HeaderImageBackground>
    </View>
  );
}

const styles = StyleSheet.create({
  balance: { alignItems: 'center' },
  amount: { fontFamily: FONT.BOLD, fontSize: 24 },
});
