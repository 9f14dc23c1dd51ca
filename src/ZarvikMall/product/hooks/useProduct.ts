import { useAppNavigation } from '@/common/navigation/hooks';
import { GET_PRODUCT_DETAILS, type MallProductDetail } from '@/graphql/mall/products';
import type { Key } from '@/graphql/mall/tada';
import { useQuery } from '@/graphql/useRequest';
import { useLeaveFor } from '../../hooks/useOpenTab';
import { useRefCom } from '../../hooks/useRefCom';
import { openMallModal } from '../../model/modal';
import { FROM_SHOP } from '../../model/requests';
import { SoldOutNotice } from '../components/notices';
import { isOutOfStock } from '../model/choice';

/** Loads the product once, and says so when it can't be bought. */
export function useProduct(id: Key) {
  const navigation = useAppNavigation();
  const leaveForHome = useLeaveFor('ZarvikMallHome');

  function warn(product: MallProductDetail) {
    if (isOutOfStock(product)) {
      openMallModal({
        Content: SoldOutNotice,
        actions: [{ name: 'Back to Home', onPress: leaveForHome }],
        onCloseDisabled: true,
      });
    } else if (product.enabled === 2) {
      openMallModal({
        type: 'Warning',
        title: 'Product not Available',
        message: 'We’re sorry but this product is no longer available. This product will be deleted upon refresh.',
        actions: [{ name: 'OK', type: 'fill', onPress: () => navigation.goBack() }],
      });
    }
  }

  const { data, loading, error, refetch } = useQuery(GET_PRODUCT_DETAILS, {
    ...FROM_SHOP,
    variables: { input: { id, refCom: useRefCom() } },
    onCompleted: ({ getProductDetails }) => getProductDetails && warn(getProductDetails),
  });
  return { product: data?.getProductDetails, loading, retry: error ? () => void refetch() : undefined };
}
