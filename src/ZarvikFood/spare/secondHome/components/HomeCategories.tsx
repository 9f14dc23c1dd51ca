import { StyleSheet, View } from 'react-native';
import { useAppNavigation } from '@/common/navigation/hooks';
import { ZARVIK_FOOD_GRAPHQL_CLIENT } from '@/graphql/clients';
import { GET_CATEGORIES_BY_LIMIT } from '@/graphql/food/categories';
import { useQuery } from '@/graphql/useRequest';
import { CategoryStrip, SectionTitle } from '@/ZarvikFood/components/categories';
import { SkeletonBlock } from '@/ZarvikFood/components/Skeleton';

export function HomeCategories() {
  const navigation = useAppNavigation();
  const { data, loading } = useQuery(GET_CATEGORIES_BY_LIMIT, {
    client: ZARVIK_FOOD_GRAPHQL_CLIENT,
    variables: { input: { page: 0, limit: 4, filterSearch: 0 } },
  });
  return (
    <View style={styles.section}>
      <SectionTitle
        isNewer
        title="Categories"
        link="See All"
        onPress={() => navigation.navigate('ZarvikFoodCategoriesScreen')}
      />
      {loading ? (
        <View style={styles.columns}>
          {[0, 1, 2, 3].map((column) => (
            <View key={column} style={styles.column}>
              <SkeletonBlock height={70} />
              <SkeletonBlock height={10} />
            </View>
          ))}
        </View>
      ) : (
        <CategoryStrip categories={data?.getCategoriesByLimit ?? []} variant="tile" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: 4, paddingBottom: 14 },
  columns: { flexDirection: 'row', gap: 10, paddingHorizontal: 20 },
  column: { flex: 1, gap: 9 },
});
