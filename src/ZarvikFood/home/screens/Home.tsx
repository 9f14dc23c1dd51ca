import { SuperAppAds } from '@/common/ads/SuperAppAds';
import { usePopUpAds } from '@/common/ads/usePopUpAds';
import { Page } from '@/common/kit/Page';
import { useAppSelector } from '@/store';
import { FoodHeader, FoodHeaderImageBackground } from '@/ZarvikFood/components/FoodHeader';
import { HomeSearchBar } from '@/ZarvikFood/components/SearchBox';
import { useUserLocation } from '@/ZarvikFood/hooks/useFoodStore';
import { ModalKycStatus } from '../components/ModalKycStatus';
import { StickyView } from '../components/StickyView';

export function ZarvikFoodHome() {
  useUserLocation();
  const ads = usePopUpAds(useAppSelector((state) => state.zarvikFood.adsVisible));
  return (
    <Page>
      <SuperAppAds {...ads} globalSettingsVariable="foodAdsImages" />
      <FoodHeaderImageBackground>
        <FoodHeader isHome />
        <HomeSearchBar />
      </FoodHeaderImageBackground>
      <StickyView />
      <ModalKycStatus />
    </Page>
  );
}
