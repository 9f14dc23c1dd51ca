import { ServiceTerms } from '@/common/presets/billsload/ServiceTerms';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { CheckIdleState } from '../components/CheckIdleState';
import { termsAndConditionsDetails } from '../model/termsAndConditions';

export function TermsConditions() {
  useWalletHeader({ title: 'Terms and Conditions' });
  return (
    <CheckIdleState>
      <ServiceTerms details={termsAndConditionsDetails} />
    </CheckIdleState>
  );
}
