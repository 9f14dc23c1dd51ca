import { useRef } from 'react';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { POST_BILLS_VALIDATE_TRANSACTION } from '@/graphql/billsload/payments';
import { ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT } from '@/graphql/clients';
import { useRequest } from '@/graphql/useRequest';
import { AccountField, EmailAndAmount } from '../components/form/fields';
import { TransactionForm } from '../components/form/TransactionForm';
import { TransactionVerifyContextProvider, useTransactionVerify } from '../components/form/TransactionVerifyContext';
import { useTellError } from '../hooks/useTellError';
import type { BillsPaymentData } from '../model/entry';
import { fieldRules, pesoAmountError, processErrorMessage } from '../model/entryRules';

/** The form of an ordinary biller, which says itself what its two account fields are. */
export function Transaction() {
  const { favoriteDetails } = useParams<'ZarvikBillsTransaction'>();
  return (
    <TransactionVerifyContextProvider favoriteDetails={favoriteDetails}>
      <BillsForm />
    </TransactionVerifyContextProvider>
  );
}

function BillsForm() {
  const { data } = useTransactionVerify();
  const { validate, validating } = useValidation();
  return (
    <>
      <TransactionForm
        fields={(settings) => {
          const rules = fieldRules(settings);
          return (
            <>
              <AccountField name="firstField" rule={rules.firstField} />
              <AccountField name="secondField" rule={rules.secondField} />
              <EmailAndAmount billItemSettings={settings} />
            </>
          );
        }}
        accountErrors={(settings) => {
          const rules = fieldRules(settings);
          return {
            firstField: processErrorMessage(data.firstField, rules.firstField),
            secondField: processErrorMessage(data.secondField, rules.secondField),
          };
        }}
        amountError={pesoAmountError}
        onNext={validate}
      />
      <AlertOverlay visible={validating} />
    </>
  );
}

/** Has the biller check an entry before the summary shows it. */
function useValidation() {
  const navigation = useAppNavigation();
  const tell = useTellError();
  const sent = useRef<BillsPaymentData>(null!);
  const [post, { loading }] = useRequest(POST_BILLS_VALIDATE_TRANSACTION, {
    client: ZARVIK_BILLS_LOAD_GRAPHQL_CLIENT,
    onCompleted: ({ postBillsValidateTransaction: { ReferenceNumber: referenceNumber } }) =>
      navigation.navigate('ZarvikBillsPaymentSummary', { paymentData: { ...sent.current, referenceNumber } }),
    onError: (error) => tell(error, 'Invalid Data'),
  });

  function validate(paymentData: BillsPaymentData) {
    if (loading) return;
    sent.current = paymentData;
    const { billItemSettings, firstField, secondField, amount } = paymentData;
    const { name, providerId } = billItemSettings;
    const account = { destinationNumber: firstField, destinationIdentifier: secondField };
    post({ input: { name, providerId, ...account, amount: Number(amount) } });
  }
  return { validating: loading, validate };
}
