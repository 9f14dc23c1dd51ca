import { useParams } from '@/common/navigation/hooks';
import { ZARVIK_FOOD_GRAPHQL_CLIENT } from '@/graphql/clients';
import { GET_ALL_TEMPORARY_CART } from '@/graphql/food/cart';
import { GET_PRODUCT_DETAILS } from '@/graphql/food/products';
import { useQuery } from '@/graphql/useRequest';
import { useFoodUserId } from '@/ZarvikFood/hooks/useFoodStore';
import { CART_CLIENT } from '@/ZarvikFood/model/cart';

/** The dish of the route, and the cart. */
export function useDish() {
  const { Id, parentProductId } = useParams<'ZarvikFoodItemDetails'>();
  const userId = useFoodUserId();
  const dish = useQuery(GET_PRODUCT_DETAILS, {
    client: ZARVIK_FOOD_GRAPHQL_CLIENT,
    variables: { input: { product_id: parentProductId || Id } },
  });
  const cart = useQuery(GET_ALL_TEMPORARY_CART, {
    client: CART_CLIENT,
    policy: 'cache-if-fresh',
    variables: { input: { userId } },
  });
  const productDetails = dish.data?.getProductDetails;
  return {
    productDetails,
    lines: cart.data && (cart.data.getAllTemporaryCart?.items ?? []),
    isUnavailable: productDetails === null,
    error: dish.error ?? cart.error,
    retry: dish.error ? dish.refetch : cart.refetch,
  };
}
