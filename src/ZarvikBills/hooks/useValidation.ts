import { BillsErrorUtility } from '@/common/errors/billsLoadErrors';
import { useErrorPrompt } from '@/common/errors/useErrorPrompt';
import { useAppNavigation } from '@/common/navigation/hooks';
import { POST_BILLS_VALIDATE_TRANSACTION } from '@/graphql/billsload/payments';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { useTask } from '@/graphql/useTask';
import type { BillsPaymentData } from '../model/entry';

/** Sends an entry to the biller for validation, and then opens the summary. */
export function useValidation({ sendsBillItemId = false } = {}) {
  const navigation = useAppNavigation();
  const showError = useErrorPrompt(BillsErrorUtility);

  async function validate(paymentData: BillsPaymentData): Promise<BillsPaymentData> {
    const { billItemSettings, firstField, secondField, amount } = paymentData;
    const { id, name, providerId } = billItemSettings;
    const account = { destinationNumber: firstField, destinationIdentifier: secondField };
    const response = await client.request(POST_BILLS_VALIDATE_TRANSACTION, {
      input: { name, providerId, ...account, amount: Number(amount), ...(sendsBillItemId && { billItemId: id }) },
    });
    return { ...paymentData, referenceNumber: response.postBillsValidateTransaction.ReferenceNumber };
  }
  const [validateWithBiller, validating] = useTask(validate, {
    onCompleted: (paymentData) => navigation.navigate('ZarvikBillsPaymentSummary', { paymentData }),
    onError: (error) => showError(error, { title: 'Invalid Data' }),
  });
  return { validating, validateWithBiller };
}
