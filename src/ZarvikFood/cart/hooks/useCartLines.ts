import { useLater } from '@/common/hooks/useLater';
import { useAppNavigation } from '@/common/navigation/hooks';
import type { TemporaryCartItem } from '@/graphql/food/cart';
import { removeLine } from '../../model/cart';
import { foodLoader, underFoodLoader } from '../../model/foodLoader';
import { editParams } from '../../model/lines';
import { isDone } from '../../model/money';
import { holdVouchers } from '../../model/vouchers';

/** What can be done to a line of the checkout. The screen closes with its last line. */
export function useCartLines(count: number, cartRefetch: () => Promise<unknown>) {
  const navigation = useAppNavigation();
  const { after } = useLater();

  function onEdit(line: TemporaryCartItem) {
    // The vouchers were for the line as it was. Whoever comes back without a change keeps them.
    const onChanged = () => {
      holdVouchers([]);
      cartRefetch();
    };
    navigation.push('ZarvikFoodItemDetails', { ...editParams(line), cartRefetch: onChanged });
  }

  const onDelete = ({ id }: TemporaryCartItem) =>
    underFoodLoader('Removing from Cart', async () => {
      const answer = await removeLine(id).catch(() => undefined);
      if (!answer || !isDone(answer)) return foodLoader.done('Failed', 'error');
      cartRefetch();
      foodLoader.done('Item Removed');
      if (count > 1) return;
      holdVouchers([]);
      after(3000, () => navigation.isFocused() && navigation.goBack());
    });

  return { onEdit, onDelete };
}
