import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { TransactionRow } from '@/common/presets/wallet/TransactionLog';
import {
  describeTransaction,
  detailLines,
  type TransactionInfo,
  type WalletLogItem,
} from '@/common/spare/wallet/walletLog';
import { FONT, FONT_SIZE } from '@/common/theme/standard';
import { useAppSelector } from '@/store';
import { SettingsLogModal } from './SettingsLogModal';

interface WalletLogProps {
  item: WalletLogItem;
  index: number;
  itemsLength: number;
}

/** One row of the wallet's history, with texts from the app. `TransactionLog` shows those of the server instead. */
export function WalletLog({ item, index, itemsLength }: WalletLogProps) {
  const [isOpen, setOpen] = useState(false);
  const { wallet, mobileNumber } = useAppSelector((state) => state.zarvikWallet);
  const isSource = String(item.sourceWalletId) === String(wallet.id);
  const info = describeTransaction(item, isSource, wallet.currency?.code ?? '');
  return (
    <View style={index === itemsLength - 1 && styles.lastRow}>
      <TransactionRow
        name={info.label}
        phrase={info.phrase}
        amount={info.amount}
        time={info.refDate}
        isOutgoing={isSource}
        onPress={() => setOpen(true)}
      />
      <TransactionDetails
        visible={isOpen}
        setVisible={setOpen}
        transactionInfo={info}
        cashInMobileNumber={item.cashInId ? mobileNumber : undefined}
      />
    </View>
  );
}

interface TransactionDetailsProps {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  transactionInfo: TransactionInfo;
  cashInMobileNumber?: string;
}

export function TransactionDetails({ transactionInfo, cashInMobileNumber, ...frame }: TransactionDetailsProps) {
  const { label, phrase, displayNumber } = transactionInfo;
  const lines = [phrase, displayNumber, ...detailLines(transactionInfo, cashInMobileNumber)].filter(Boolean);
  return (
    <SettingsLogModal {...frame}>
      <View style={styles.details}>
        <Text style={styles.label}>{label}</Text>
        {lines.map((line, index) => (
          <Text key={index}>{line}</Text>
        ))}
      </View>
    </SettingsLogModal>
  );
}

const styles = StyleSheet.create({
  lastRow: { marginBottom: 16 },
  details: { width: '100%', gap: 8 },
  label: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.XL },
});
