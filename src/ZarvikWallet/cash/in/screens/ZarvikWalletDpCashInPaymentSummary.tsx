import { useParams } from '@/common/navigation/hooks';
import { ReviewPage } from '../../../foundation/components/ReviewPage';
import { MethodPayee } from '../components/MethodPayee';
import { shown } from '../model/money';

export function ZarvikWalletDpCashInPaymentSummary() {
  const { onSuccess, transactionDetails: details } = useParams<'ZarvikWalletDpCashInPaymentSummary'>();
  return (
    <ReviewPage
      screenName="DP Cash In Payment Summary"
      payee={<MethodPayee name={details.method} methodKey={details.methodKey} />}
      details={[
        ['Account Name', details.accountName],
        ['Account Number', details.accountNumber],
      ]}
      amounts={[
        ['Amount ', shown(details.amount)],
        ['Service Fee ', shown(details.processingFee)],
      ]}
      total={['Total ', shown(Number(details.amount) + Number(details.processingFee))]}
      busy={false}
      onConfirm={onSuccess}
    />
  );
}
