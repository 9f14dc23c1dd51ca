import { Page } from '@/common/kit/Page';
import { StatusView } from '@/common/kit/StatusView';
import { FoodHeader, FoodHeaderImageBackground } from '@/ZarvikFood/components/FoodHeader';
import { FoodImages } from '@/ZarvikFood/images';
import { moderateScale } from '@/ZarvikFood/theme';

export function ZarvikFoodEmptyCart() {
  return (
    <Page>
      <FoodHeaderImageBackground>
        <FoodHeader backOnly />
      </FoodHeaderImageBackground>
      <StatusView
        picture={FoodImages.empty_cart}
        pictureSize={moderateScale(220)}
        title="Empty Cart"
        message="Browse our products and add to your cart now!"
        style={{ marginBottom: moderateScale(52) }}
      />
    </Page>
  );
}
