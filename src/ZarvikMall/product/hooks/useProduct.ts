import { GET_PRODUCT_DETAILS } from '@/graphql/mall/products';
import type { Key } from '@/graphql/mall/tada';
import { useQuery } from '@/graphql/useRequest';
import { useRefCom } from '@/ZarvikMall/hooks/useRefCom';
import { MALL_REQUEST_OPTIONS } from '@/ZarvikMall/model/requests';

export function useProduct(id: Key) {
  const { data, loading, error, refetch } = useQuery(GET_PRODUCT_DETAILS, {
    ...MALL_REQUEST_OPTIONS,
    variables: { input: { id, refCom: useRefCom() } },
  });
  return { product: data?.getProductDetails, loading, retry: error ? () => void refetch() : undefined };
}
