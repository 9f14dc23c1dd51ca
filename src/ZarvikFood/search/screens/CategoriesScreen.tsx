import { FlatList } from 'react-native';
import { CategoryItem } from '../../components/categories';
import { FoodSpinner } from '../../components/FoodSpinner';
import { Page } from '../../components/page';
import { TitleBar } from '../../components/TitleBar';
import { useCategories } from '../../hooks/useCategories';
import { useEndOfList } from '../../hooks/useEndOfList';

export function ZarvikFoodCategoriesScreen() {
  const pages = useCategories(0, 'never');
  return (
    <Page>
      <TitleBar title="Categories" />
      <FlatList
        data={pages.rows}
        renderItem={({ item }) => <CategoryItem category={item} look="row" />}
        ListFooterComponent={<FoodSpinner isLoading={pages.loadingMore || pages.nextFailed} />}
        {...useEndOfList(pages, { stopsAtFailure: true })}
      />
    </Page>
  );
}
