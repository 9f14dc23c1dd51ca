import { CategoryList } from '../../components/CategoryList';
import { DeliverToHeader } from '../../components/DeliverToHeader';
import { Page } from '../../components/page';
import { HomeSearchBar } from '../../components/SearchBox';
import { searchData } from '../../model/constants';
import { FoodHeader, FoodHeaderImageBackground } from '../../presets/FoodHeader';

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
