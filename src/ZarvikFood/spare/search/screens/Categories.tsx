import { Page } from '@/common/kit/Page';
import { CategoryList } from '@/ZarvikFood/components/CategoryList';
import { DeliverToHeader } from '@/ZarvikFood/components/DeliverToHeader';
import { FoodHeader, FoodHeaderImageBackground } from '@/ZarvikFood/components/FoodHeader';
import { HomeSearchBar } from '@/ZarvikFood/components/SearchBox';
import { searchData } from '@/ZarvikFood/spare/model/constants';

/** The categories under the home's header, the most searched first. */
export function ZarvikFoodCategories() {
  return (
    <Page>
      <FoodHeaderImageBackground>
        <FoodHeader />
        <HomeSearchBar />
      </FoodHeaderImageBackground>
      <DeliverToHeader />
      <CategoryList filterSearch={searchData[0]} />
    </Page>
  );
}
