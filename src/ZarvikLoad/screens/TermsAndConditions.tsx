import { ServiceTerms } from '@/common/presets/billsload/ServiceTerms';
import { useHeader } from '@/common/presets/billsload/useHeader';
import { termsAndConditionsDetails } from '@/common/terms/load';

export function TermsAndConditions() {
  useHeader({ title: 'Terms and Conditions' });
  return <ServiceTerms details={termsAndConditionsDetails} />;
}
