import { StyleSheet } from 'react-native';
import { Text } from '@/common/kit/Text';
import { useParams } from '@/common/navigation/hooks';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { ReceiptLayout, type ReceiptRow } from '@/common/payment/ReceiptLayout';
import { ActivityStatus } from '@/common/presets/billsload/ActivityCard';
import { QuestionModal } from '@/common/presets/billsload/kit';
import { RemotePicture } from '@/common/presets/billsload/RemotePicture';
import { ToastModal } from '@/common/presets/billsload/ToastModal';
import { FONT, FONT_SIZE } from '@/common/theme/standard';
import type { BillsTransaction } from '@/graphql/billsload/transactions';
import { useReceiptFavorite } from '../hooks/useReceiptFavorite';
import { receiptRows } from '../model/billRows';

const WORDMARK = { source: require('../assets/images/onboarding/onboarding-zarvikbills.png'), name: 'zarvikbills' };

export function Receipt() {
  const { receipt, paymentData } = useParams<'ZarvikBillsReceipt'>();
  const { leave, isQuestionOpen, setQuestionOpen, add, goHome, isBusy, toast, setToast } =
    useReceiptFavorite(paymentData);
  return (
    <>
      <ReceiptLayout
        reference={['Service Reference Number', receipt.referenceNumber]}
        rows={[...statusRows(receipt), ...receiptRows(receipt, paymentData)]}
        adsPlacement="BILLS_RECEIPT"
        wordmark={WORDMARK}
        onOk={leave}
      >
        <RemotePicture uri={receipt.billerDetails?.logo} style={styles.logo} />
        <Text accessibilityRole="header" style={styles.name}>
          {receipt.billerDetails?.descriptions}
        </Text>
      </ReceiptLayout>
      <QuestionModal visible={isQuestionOpen} setVisible={setQuestionOpen} onPressYes={add} onPressNo={goHome} />
      <ToastModal visible={toast.show} setVisible={setToast} message={toast.message} />
      <AlertOverlay visible={isBusy} />
    </>
  );
}

/**
 * The row for the status. A paid bill has none: the status only shows if it is pending, or if the biller rejected it.
 */
function statusRows({ status }: BillsTransaction): ReceiptRow[] {
  return (status ?? 1) === 1 ? [] : [['Status', <ActivityStatus key="status" status={status} />]];
}

const styles = StyleSheet.create({
  logo: { width: 60, height: 60 },
  name: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.L, textAlign: 'center' },
});
