import { useAppSelector } from '@/store';
import { FoodLoader } from './FoodLoader';
import { PopupModal } from './PopupModal';
import { ZarvikMallModal } from './ZarvikMallModal';

/** The shop's and the food service's overlays: their screens show them through the store. */
export function StoreOverlays() {
  const mallModal = useAppSelector((state) => state.zarvikMall.zarvikMallModal.visible);
  const mallPopup = useAppSelector((state) => state.zarvikMall.popupmodal.visible);
  const foodLoader = useAppSelector((state) => state.zarvikFood.loader);

  return (
    <>
      {mallModal && <ZarvikMallModal />}
      {mallPopup && <PopupModal />}
      <FoodLoader {...foodLoader} />
    </>
  );
}
