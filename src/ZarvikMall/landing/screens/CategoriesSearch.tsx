import { StyleSheet, View } from 'react-native';
import { useAppNavigation } from '@/common/navigation/hooks';
import { GET_FULL_CATEGORIES } from '@/graphql/mall/categories';
import { useQuery } from '@/graphql/useRequest';
import { Header, Loading, Separator } from '@/ZarvikMall/components';
import { Dropdown } from '@/ZarvikMall/components/Dropdown';
import { LoadFailed } from '@/ZarvikMall/components/MallList';
import { NothingFound } from '@/ZarvikMall/components/NothingFound';
import { MALL_REQUEST_OPTIONS } from '@/ZarvikMall/model/requests';
import { MALL_COLOR } from '@/ZarvikMall/theme';

export function ZarvikMallCategoriesSearch() {
  const navigation = useAppNavigation();
  const { data, loading, error, refetch } = useQuery(GET_FULL_CATEGORIES, MALL_REQUEST_OPTIONS);
  const categories = data?.getCategories;
  return (
    <View style={styles.screen}>
      <Header label="Categories" search onSearch={() => navigation.push('ZarvikMallSearch', {})} />
      <Separator size={8} />
      {loading && !data && <Loading />}
      {error && !data && <LoadFailed retry={refetch} />}
      {categories?.length === 0 && <NothingFound title="" message="No categories found" />}
      {categories?.length ? <Dropdown data={categories} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MALL_COLOR.WHITE },
});
