import { ServiceTerms } from '@/common/presets/billsload/ServiceTerms';
import { termsAndConditionsDetails } from '@/common/terms/bills';
import { useHeader } from '../hooks/useHeader';

export function TermsAndConditions() {
  useHeader({ title: 'Terms and Conditions' });
  return <ServiceTerms details={termsAndConditionsDetails} />;
}
