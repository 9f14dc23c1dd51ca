import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { View } from 'react-native';
import { useAppNavigation } from '@/common/navigation/hooks';
import { usePayment } from '@/common/payment/usePayment';
import { ZARVIK_WALLET_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { useQuery } from '@/graphql/useRequest';
import { POST_COMPUTE_CONVENIENCE_FEE } from '@/graphql/wallet/banks';
import { toPesos } from '@/utils/amounts';
import { useErrorAlert } from '../../../../foundation/hooks/useErrorAlert';
import { useOwnWallet } from '../../../../foundation/hooks/useOwnWallet';
import { AmountLimitHelper } from '../../../../foundation/model/AmountLimitHelper';
import { checkAmount, hasNoMessage } from '../../../../foundation/model/formRules';
import { FUND_TRANSFER, type OtherBankCashOut, otherBankPayment } from '../../model/cashOutPayment';
import { channelOf, feeOf, transferMessages } from '../model/transferForm';
import { useCashOut } from './ContextCashOut';

/** A transfer from "Proceed" to the receipt. A fee only counts for the amount and bank that it was asked for. */
export function useFundTransfer(screenLabel?: string) {
  const navigation = useAppNavigation();
  const { form, bank } = useCashOut();
  const { transferableBalance, currency, currencyId } = useOwnWallet();
  const { pay, busy } = usePayment(otherBankPayment);
  const tell = useErrorAlert();
  const [waitsFor, setWaitsFor] = useState<'limit' | 'quote'>();
  const [bankMessage, setBankMessage] = useState('');
  const bankFrame = useRef<View>(null);
  const [paid, setPaid] = useState<OtherBankCashOut>();
  const { amount, ...texts } = form.values;

  const canQuote = amount !== '' && bank !== undefined;
  const order = { amount: Number(amount), cashOutBankId: bank?.id ?? '' };
  const asked = useQuery(POST_COMPUTE_CONVENIENCE_FEE, { client, variables: { input: order }, skip: !canQuote });
  const quote = asked.data?.postComputeConvenienceFee;
  const fee = feeOf(quote);
  const live = checkAmount('request', amount, { balance: transferableBalance, fee: toPesos(fee), currency });

  async function proceed() {
    const { bank: missingBank, ...messages } = transferMessages(form.values, bank, currency);
    setBankMessage(missingBank);
    form.tell(messages);
    if (missingBank) form.sight.show(bankFrame.current);
    if (missingBank || !hasNoMessage(messages) || !live.isValid || waitsFor) return;
    setWaitsFor('limit');
    if (!quote && !asked.loading) asked.refetch();
    const setErrorMessage = (message: string) => form.tell({ amount: message });
    setWaitsFor((await AmountLimitHelper.postCheckOutgoingLimit({ amount, setErrorMessage })) ? 'quote' : undefined);
  }

  const review = useEffectEvent(() => {
    setWaitsFor(undefined);
    if (!quote) return asked.error && tell(asked.error);
    // With the fee that has just come, the balance may be too low.
    if (!live.isValid) return;
    const input = { ...order, ...texts, currencyId, type: 'Other Banks' };
    navigation.navigate('ZarvikWalletReviewAndConfirm', {
      label: screenLabel ?? FUND_TRANSFER,
      event: FUND_TRANSFER,
      data: { ...form.values, ...quote, method: bank?.name, fundTransferType: channelOf(quote) },
      isSwipe: true,
      swipeTitle: 'Swipe to Confirm',
      onSwipeSuccess: () => pay({ input, fee, onPaid: setPaid }),
    });
  });
  const isQuoted = waitsFor === 'quote' && !asked.loading;
  useEffect(() => {
    if (isQuoted) review();
  }, [isQuoted]);

  return {
    quote,
    askAgain: () => canQuote && !quote && !asked.loading && asked.refetch(),
    bankFrame,
    bankMessage: bank ? '' : bankMessage,
    amountMessage: live.message || form.errorMessages.amount,
    proceed,
    busy: busy || waitsFor !== undefined,
    paid,
  };
}
