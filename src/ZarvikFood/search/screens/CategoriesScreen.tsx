import { Page } from '@/common/kit/Page';
import { PagedList } from '@/common/lists/PagedList';
import { CategoryItem } from '../../components/categories';
import { TitleBar } from '../../components/TitleBar';
import { useCategories } from '../../hooks/useCategories';
import { FOOD_COLOR } from '../../theme';

export function ZarvikFoodCategoriesScreen() {
  return (
    <Page>
      <TitleBar title="Categories" />
      <PagedList
        pages={useCategories()}
        color={FOOD_COLOR.amber}
        renderItem={({ item }) => <CategoryItem category={item} variant="row" />}
      />
    </Page>
  );
}
