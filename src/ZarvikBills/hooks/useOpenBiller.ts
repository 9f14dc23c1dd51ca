import { useThrottle } from '@/common/hooks/useThrottle';
import { useAppNavigation } from '@/common/navigation/hooks';
import { fundOf } from '../model/funds';
import type { BillFormParams } from '../routes';

/** Returns a function that opens the form for a biller. The government funds have forms of their own. */
export function useOpenBiller() {
  const navigation = useAppNavigation();
  return useThrottle((formParams: BillFormParams) => {
    navigation.navigate(fundOf(formParams.itemCode)?.form ?? 'ZarvikBillsTransaction', formParams);
  }, 2000);
}
