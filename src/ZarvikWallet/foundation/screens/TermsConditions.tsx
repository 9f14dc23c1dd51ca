import { ServiceTerms } from '@/common/billsload/ServiceTerms';
import { CheckIdleState } from '@/common/wallet/CheckIdleState';
import { useWalletHeader } from '@/common/wallet/kit/useWalletHeader';
import { termsAndConditionsDetails } from '@/common/wallet/termsAndConditions';

export function TermsConditions() {
  useWalletHeader({ title: 'Terms and Conditions' });
  return (
    <CheckIdleState>
      <ServiceTerms details={termsAndConditionsDetails} />
    </CheckIdleState>
  );
}
