import { useParams } from '@/common/navigation/hooks';
import { ZARVIK_FOOD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { GET_TEMPORARY_CART } from '@/graphql/food/cart';
import { GET_PRODUCT_DETAILS } from '@/graphql/food/products';
import { useQuery } from '@/graphql/useRequest';
import { useFoodUserId } from '../../hooks/useFoodStore';
import { CART_CLIENT } from '../../model/cartClient';

/** The dish of the route, and then what the cart holds of its restaurant. */
export function useDish() {
  const { Id, parentProductId } = useParams<'ZarvikFoodItemDetails'>();
  const userId = useFoodUserId();
  const dish = useQuery(GET_PRODUCT_DETAILS, { client, variables: { input: { product_id: parentProductId || Id } } });
  const productDetails = dish.data?.getProductDetails;
  const cart = useQuery(GET_TEMPORARY_CART, {
    client: CART_CLIENT,
    skip: !productDetails,
    variables: { input: { shopId: Number(productDetails?.sysShop), userId } },
  });
  return {
    productDetails,
    lines: cart.data && (cart.data.getTemporaryCart?.items ?? []),
    isUnavailable: productDetails === null,
    error: dish.error ?? cart.error,
    retry: dish.error ? dish.refetch : cart.refetch,
  };
}
