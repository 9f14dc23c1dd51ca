import { lazy, Suspense, useState } from 'react';
import { useAppSelector } from '@/store';

const ZarvikMallModal = lazy(async () => ({ default: (await import('./ZarvikMallModal')).ZarvikMallModal }));
const PopupModal = lazy(async () => ({ default: (await import('./PopupModal')).PopupModal }));
const FoodLoader = lazy(async () => ({ default: (await import('./FoodLoader')).FoodLoader }));

/** The shop's and the food service's overlays: their screens show them through the store. Each loads on first use. */
export function StoreOverlays() {
  const mallModal = useAppSelector((state) => state.zarvikMall.zarvikMallModal.visible);
  const mallPopup = useAppSelector((state) => state.zarvikMall.popupmodal.visible);
  const foodLoader = useAppSelector((state) => state.zarvikFood.loader);
  const [foodUsed, setFoodUsed] = useState(false);
  if (foodLoader.isVisible && !foodUsed) setFoodUsed(true);

  return (
    <>
      <Suspense>{mallModal && <ZarvikMallModal />}</Suspense>
      <Suspense>{mallPopup && <PopupModal />}</Suspense>
      <Suspense>{foodUsed && <FoodLoader {...foodLoader} />}</Suspense>
    </>
  );
}
