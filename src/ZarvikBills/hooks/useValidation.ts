import { useRef } from 'react';
import { BillsErrorUtility } from '@/common/errors/billsLoadErrors';
import { useErrorPrompt } from '@/common/errors/useErrorPrompt';
import { useAppNavigation } from '@/common/navigation/hooks';
import { POST_BILLS_VALIDATE_TRANSACTION } from '@/graphql/billsload/payments';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT } from '@/graphql/clients';
import { useRequest } from '@/graphql/useRequest';
import type { BillsPaymentData } from '../model/entry';

/** Sends an entry to the biller for validation, and then opens the summary. */
export function useValidation({ sendsBillItemId = false } = {}) {
  const navigation = useAppNavigation();
  const showError = useErrorPrompt(BillsErrorUtility);
  const submittedData = useRef<BillsPaymentData>(null!);
  const [postValidation, { loading }] = useRequest(POST_BILLS_VALIDATE_TRANSACTION, {
    client: ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT,
    onCompleted: ({ postBillsValidateTransaction: { ReferenceNumber: referenceNumber } }) =>
      navigation.navigate('ZarvikBillsPaymentSummary', { paymentData: { ...submittedData.current, referenceNumber } }),
    onError: (error) => showError(error, { title: 'Invalid Data' }),
  });

  function validateWithBiller(paymentData: BillsPaymentData) {
    if (loading) return;
    submittedData.current = paymentData;
    const { billItemSettings, firstField, secondField, amount } = paymentData;
    const { id, name, providerId } = billItemSettings;
    const account = { destinationNumber: firstField, destinationIdentifier: secondField };
    postValidation({
      input: { name, providerId, ...account, amount: Number(amount), ...(sendsBillItemId && { billItemId: id }) },
    });
  }
  return { validating: loading, validateWithBiller };
}
