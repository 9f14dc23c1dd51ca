import { useEffect } from 'react';
import { navigationRef } from './common/navigation/navigationRef';
import { productOf } from './linkingConfig';
import { getInitialUrl, onUrl } from './platform/links';

let pending: string | null = null;

/** Keeps the product of an opened link until somebody is signed in and at home. */
export function useProductLinks() {
  useEffect(() => {
    const take = (url: string | null) => {
      pending = productOf(url) ?? pending;
      openPendingProduct();
    };
    getInitialUrl().then(take);
    return onUrl(({ url }) => take(url));
  }, []);
}

export function openPendingProduct() {
  if (!pending || !JSON.stringify(navigationRef.getRootState() ?? '').includes('"ConsumerLanding"')) return;
  const Id = pending;
  pending = null;
  navigationRef.navigate('ZarvikMallProductDetails', { Id });
}
