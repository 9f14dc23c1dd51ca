import { useThrottle } from '@/common/hooks/useThrottle';
import { useAppNavigation } from '@/common/navigation/hooks';
import type { BillFormParams } from '../routes';

/** Opens the form that asks for what the biller needs. */
export function useOpenBiller() {
  const navigation = useAppNavigation();
  return useThrottle((biller: BillFormParams) => {
    if (biller.itemCode === 'SSS') navigation.navigate('ZarvikBillsSssTransaction', biller);
    else if (biller.itemCode === 'PAG_IBIG') navigation.navigate('ZarvikBillsPagIbigFundTransaction', biller);
    else navigation.navigate('ZarvikBillsTransaction', biller);
  }, 2000);
}
