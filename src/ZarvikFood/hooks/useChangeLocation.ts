import { useAppNavigation } from '@/common/navigation/hooks';
import { useAppDispatch } from '@/store';

export const CART_WARNING = 'You will lose the items in your cart if you change location. Proceed?';

/** Opens the address search. The chosen vouchers belong to the old place, and go. */
export function useChangeLocation() {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  return () => {
    dispatch({ type: 'SET_ZARVIKFOOD_PROMOTIONS', payload: [] });
    dispatch({ type: 'SET_ZARVIKFOOD_SHIPPING', payload: [] });
    navigation.navigate('ZarvikFoodAddressDetails');
  };
}
