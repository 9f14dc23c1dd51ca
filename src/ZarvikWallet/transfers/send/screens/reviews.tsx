import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { usePayment } from '@/common/payment/usePayment';
import { PersonPayee } from '../../../foundation/components/payees';
import { ReviewPage } from '../../../foundation/components/ReviewPage';
import { pesos, unlessEmpty } from '../../../foundation/model/rows';
import { sendMoneyPayment } from '../../model/payments';
import { PATHS, type Path } from '../model/sendForm';

export function ZarvikWalletSendMoneyPaymentSummary() {
  return <SendMoneyReview path={PATHS.byNumber} />;
}

export function ZarvikWalletScanQRPaymentSummary() {
  return <SendMoneyReview path={PATHS.byCode} />;
}

function SendMoneyReview({ path }: { path: Path }) {
  const navigation = useAppNavigation();
  const { formData } = useParams<Path['review']>();
  const { recipientMobileNo, recipientName, recipientSelfieImage, amount, emailAddress, note } = formData;
  const { pay, busy } = usePayment(sendMoneyPayment);

  function confirm() {
    const { isScanQr } = path;
    pay({
      input: { amount: Number(amount), destinationMobileNo: recipientMobileNo, note, emailAddress, isScanQr },
      closes: [path.form, path.review],
      onPaid: (sent) => navigation.push(path.receipt, { receipt: { ...sent, ...formData } }),
    });
  }

  return (
    <ReviewPage
      screenName={path.screenName}
      payee={<PersonPayee name={recipientName} selfieImage={recipientSelfieImage} />}
      details={[['Send Money to', recipientMobileNo], ['Email Address ', emailAddress], ...unlessEmpty('Note ', note)]}
      amounts={[['Amount ', pesos(amount)]]}
      total={['Total ', pesos(amount)]}
      busy={busy}
      onConfirm={confirm}
    />
  );
}
