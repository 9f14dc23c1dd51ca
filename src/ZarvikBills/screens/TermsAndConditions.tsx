import { ServiceTerms } from '@/common/billsload/ServiceTerms';
import { termsAndConditionsDetails } from '@/utils/terms/bills';
import { useHeader } from '../hooks/useHeader';

export function TermsAndConditions() {
  useHeader({ title: 'Terms and Conditions' });
  return <ServiceTerms details={termsAndConditionsDetails} />;
}
