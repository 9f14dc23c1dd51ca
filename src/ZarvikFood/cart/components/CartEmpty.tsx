import { StatusView } from '@/common/kit/StatusView';
import { FoodImages } from '@/ZarvikFood/images';

export function CartEmpty() {
  return (
    <StatusView
      picture={FoodImages.carbon_empty_cart}
      title="No Items"
      message="Hmm, there are no items to check out."
    />
  );
}
