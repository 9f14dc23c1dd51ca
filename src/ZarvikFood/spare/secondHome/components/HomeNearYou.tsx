import { StyleSheet, View } from 'react-native';
import type { PagedRows } from '@/common/lists/usePagedRows';
import { SomethingWentWrong } from '@/common/presets/wallet/status';
import type { ListedShop } from '@/graphql/food/shops';
import { NoRestaurant } from '@/ZarvikFood/components/emptyStates';
import { FoodSpinner } from '@/ZarvikFood/components/FoodSpinner';
import { FoodText } from '@/ZarvikFood/components/FoodText';
import { FOOD_COLOR } from '@/ZarvikFood/theme';
import { ShopGrid } from './ShopTile';

export function HomeNearYou({ pages }: { pages: PagedRows<ListedShop> }) {
  return (
    <>
      <View style={styles.title}>
        <FoodText mode="semibold" fontSize={15} textProps={{ accessibilityRole: 'header' }}>
          Near You
        </FoodText>
        <FoodText fontSize={11} color={FOOD_COLOR.darkgray}>
          See restaurants near you.
        </FoodText>
      </View>
      {pages.error ? (
        <SomethingWentWrong error={pages.error} onRefetch={pages.reload} />
      ) : !pages.isLoaded ? (
        <FoodSpinner isLoading />
      ) : pages.rows.length > 0 ? (
        <ShopGrid shops={pages.rows} />
      ) : (
        <NoRestaurant
          message="Sinubukan kong mag hanap, pero wala akong makita. Sa ibang lugar na lang kaya?"
          offersOtherLocation
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ title: { gap: 2, paddingHorizontal: 20, paddingTop: 14 } });
