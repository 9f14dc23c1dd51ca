import { useAppNavigation } from '@/common/navigation/hooks';
import { useTask } from '@/graphql/useTask';
import type { CashOutPartner } from '@/graphql/wallet/overTheCounter';
import { useForm } from '../../../foundation/hooks/useForm';
import { useOwnWallet } from '../../../foundation/hooks/useOwnWallet';
import { AmountLimitHelper } from '../../../foundation/model/AmountLimitHelper';
import { emailMessage } from '../../../foundation/model/formRules';
import { legalName } from '../../model/names';
import { amountMessage, priced } from '../model/counterForm';

export function useCounterForm(partner: CashOutPartner) {
  const navigation = useAppNavigation();
  const own = useOwnWallet();
  const { values, field, tell, sight } = useForm({ email: own.emailAddress, amount: '', purpose: '' });
  const recipient = { recipientName: legalName(own.person), recipientMobileNo: own.mobileNumber };

  const [checkLimit, isChecking] = useTask(AmountLimitHelper.postCheckOutgoingLimit, {
    onCompleted: (passes) => passes && !emailMessage(values.email) && openSummary(),
    onError: () => {},
  });

  function proceed() {
    const amount = amountMessage(partner, values.amount, own.sendable);
    tell({ email: emailMessage(values.email), amount });
    if (!amount) checkLimit({ amount: values.amount, setErrorMessage: (message) => tell({ amount: message }) });
  }

  function openSummary() {
    const { email, purpose, amount } = values;
    const details = {
      ...recipient,
      email,
      purpose,
      amount: Number(amount),
      cashOutProviderPartnerId: Number(partner.id),
    };
    navigation.navigate('ZarvikWalletCashOutOTCPaymentSummary', { transactionDetails: priced(details, partner) });
  }

  return { ...recipient, field, sight, proceed, isChecking };
}
