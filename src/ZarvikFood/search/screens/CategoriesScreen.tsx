import { Page } from '@/common/kit/Page';
import { PagedList } from '@/common/lists/PagedList';
import { CategoryItem } from '@/ZarvikFood/components/categories';
import { TitleBar } from '@/ZarvikFood/components/TitleBar';
import { useCategories } from '@/ZarvikFood/hooks/useCategories';
import { FOOD_COLOR } from '@/ZarvikFood/theme';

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
