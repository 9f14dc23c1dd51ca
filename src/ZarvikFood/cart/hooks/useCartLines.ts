import { useLater } from '@/common/hooks/useLater';
import { useAppNavigation } from '@/common/navigation/hooks';
import { ZARVIK_FOOD_GRAPHQL_CLIENT } from '@/graphql/clients';
import { DELETE_TEMPORARY_CART_ITEM, type TemporaryCartItem } from '@/graphql/food/cart';
import { foodLoader, underFoodLoader } from '../../model/foodLoader';
import { editParams } from '../../model/lines';
import { isDone } from '../../model/money';
import { holdVouchers } from '../../model/vouchers';

/** What can be done to a line of the checkout. The screen closes with its last line. */
export function useCartLines(count: number, cartRefetch: () => Promise<unknown>) {
  const navigation = useAppNavigation();
  const { after } = useLater();

  function onEdit(line: TemporaryCartItem) {
    holdVouchers([]);
    navigation.push('ZarvikFoodItemDetails', { ...editParams(line), cartRefetch });
  }

  const onDelete = ({ id: deleteid }: TemporaryCartItem) =>
    underFoodLoader('Removing from Cart', async () => {
      const answer = await ZARVIK_FOOD_GRAPHQL_CLIENT.request(DELETE_TEMPORARY_CART_ITEM, {
        input: { deleteid },
      }).catch(() => undefined);
      if (!answer || !isDone(answer.deleteTemporaryCartItem)) return foodLoader.done('Failed', 'error');
      cartRefetch();
      foodLoader.done('Item Removed');
      if (count > 1) return;
      holdVouchers([]);
      after(3000, () => navigation.isFocused() && navigation.goBack());
    });

  return { onEdit, onDelete };
}
