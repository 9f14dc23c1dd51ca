import { ZARVIK_FOOD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { type FoodProductCategory, GET_PRODUCT_CATEGORIES } from '@/graphql/food/products';
import { type FoodPromoSection, GET_SHOP_DETAILS, GET_SHOPS, GET_SHOPS_W_PROMOTIONS } from '@/graphql/food/shops';
import { useQuery } from '@/graphql/useRequest';
import { useAppDispatch } from '@/store';
import { RADIUS } from '../model/constants';
import { positionOf } from '../model/location';
import { useFoodLocation } from './useFoodStore';

type ShopId = string | number | null | undefined;

export function useGetShopDetails(shopId: ShopId) {
  const location = useFoodLocation();
  const { data, loading, error, refetch } = useQuery(GET_SHOP_DETAILS, {
    client,
    policy: 'cache-and-network',
    skip: !shopId,
    variables: { input: { shopId: String(shopId), ...positionOf(location) } },
    onError: (fault) => console.log('getShopDetails', fault),
  });
  return { shopDetails: data, loading, error, refetch };
}

/** A tab of a menu. The app's own first one has no id. */
export type MenuTab = Pick<FoodProductCategory, 'key' | 'title'> & Partial<FoodProductCategory>;

const ALL_MENU: MenuTab[] = [{ key: 'allitems', title: 'All Menu' }];

export function useGetProductCategories(shopId: ShopId) {
  const { data, loading, error, refetch } = useQuery(GET_PRODUCT_CATEGORIES, {
    client,
    skip: !shopId,
    variables: { input: { id: shopId ?? '' } },
  });
  const routes: MenuTab[] = data?.getProductCategories ?? ALL_MENU;
  return { routes, loading, error, refetch };
}

const NO_SECTIONS: FoodPromoSection[] = [];

export function useGetShopsPromotions() {
  const location = useFoodLocation();
  const { data, loading, refetch } = useQuery(GET_SHOPS_W_PROMOTIONS, {
    client,
    policy: 'cache-and-network',
    variables: { input: { radius: RADIUS, ...positionOf(location) } },
    onError: (fault) => console.log('getShopsPromotions', fault),
  });
  return {
    shopPromotions: data?.getPromoSections ?? NO_SECTIONS,
    shopPromotionLoading: loading,
    shopPromotionRefetch: refetch,
  };
}

/** Keeps the service's plain list of restaurants in the store. */
export function useShops() {
  const dispatch = useAppDispatch();
  useQuery(GET_SHOPS, {
    client,
    onCompleted: ({ getShops: shops }) =>
      shops.length > 0 && dispatch({ type: 'SET_ZARVIKFOOD_SHOPS', payload: { shops } }),
  });
}
