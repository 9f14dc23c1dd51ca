import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { useParams } from '@/common/navigation/hooks';
import { TransferableHeaderReminder } from '@/common/spare/presets/wallet/balance';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { fullName } from '@/utils/fullName';
import { Fields, TermsLine } from '@/ZarvikWallet/foundation/components/FormPage';
import { BalancePage, RecipientPage } from '@/ZarvikWallet/transfers/components/BalancePage';
import { EnterAmount, EnterNote, ProceedButton } from '@/ZarvikWallet/transfers/components/fields';
import { useRecipient } from '@/ZarvikWallet/transfers/hooks/useRecipient';
import { shortName } from '@/ZarvikWallet/transfers/model/people';
import type { RecipientAccount } from '@/ZarvikWallet/transfers/send/model/sendForm';
import { useSwipedTransfer } from '../hooks/useSwipedTransfer';

export function ZarvikWalletSendMoney() {
  const recipientField = useRecipient();
  const { recipientDetails } = recipientField;
  const recipient = recipientDetails && { name: recipientDetails.person, mobileNo: recipientDetails.mobileNumber };
  const { amountField, noteField, proceed, overlays } = useSwipedTransfer({ recipient, amountForm: 'request' });
  return (
    <>
      <RecipientPage
        title="Send Money"
        balance="transferableBalance"
        field={recipientField}
        hint="Enter number to transfer"
        notice={<TransferableHeaderReminder />}
        footer={<Footer label="Proceed" onPress={proceed} />}
      >
        <EnterAmount {...amountField} />
        <EnterNote {...noteField} />
      </RecipientPage>
      {overlays}
    </>
  );
}

export function ZarvikWalletScanQRConfirm() {
  const { recipientInfo, QRInfo } = useParams<'ZarvikWalletScanQRConfirm'>();
  const { amountField, noteField, proceed, overlays } = useSwipedTransfer({
    recipient: { name: fullName(recipientInfo.person), mobileNo: recipientInfo.mobileNumber },
    amountForm: 'olderQr',
    initialAmount: String(QRInfo?.amount || ''),
    isScanQr: true,
  });
  return (
    <BalancePage
      title="Send Money"
      balance="transferableBalance"
      recipient={<RecipientInfo {...recipientInfo} />}
      footer={<Footer label="Confirm" onPress={proceed} />}
    >
      <TransferableHeaderReminder />
      <Fields>
        <EnterAmount {...amountField} />
        <EnterNote {...noteField} />
      </Fields>
      {overlays}
    </BalancePage>
  );
}

function RecipientInfo({ person, mobileNumber }: RecipientAccount) {
  return (
    <View style={styles.recipient}>
      <Text style={styles.name}>{shortName(person)}</Text>
      <Text style={styles.number}>{mobileNumber}</Text>
    </View>
  );
}

function Footer(button: { label: string; onPress?: () => void }) {
  return (
    <>
      <TermsLine before="Please read our " after=" before you proceed with your transaction." />
      <ProceedButton {...button} />
    </>
  );
}

const styles = StyleSheet.create({
  recipient: { flex: 1, gap: 2 },
  name: { fontFamily: FONT.BOLD },
  number: { fontSize: FONT_SIZE.S, color: COLOR.DARK },
});
