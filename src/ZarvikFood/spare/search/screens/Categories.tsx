import { Page } from '@/common/kit/Page';
import { CategoryList } from '../../../components/CategoryList';
import { DeliverToHeader } from '../../../components/DeliverToHeader';
import { FoodHeader, FoodHeaderImageBackground } from '../../../components/FoodHeader';
import { HomeSearchBar } from '../../../components/SearchBox';
import { searchData } from '../../model/constants';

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
