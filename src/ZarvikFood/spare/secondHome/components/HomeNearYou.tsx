import { StyleSheet, View } from 'react-native';
import { useAppNavigation } from '@/common/navigation/hooks';
import type { ListedShop } from '@/graphql/food/shops';
import { NoRestaurant } from '../../../components/emptyStates';
import { FoodText } from '../../../components/FoodText';
import { FOOD_COLOR } from '../../../theme';
import { ShopGrid } from './ShopTile';

export function HomeNearYou({ shops }: { shops: ListedShop[] }) {
  const navigation = useAppNavigation();
  return (
    <>
      <View style={styles.title}>
        <FoodText mode="semibold" fontSize={15} textProps={{ role: 'heading' }}>
          Near You
        </FoodText>
        <FoodText fontSize={11} color={FOOD_COLOR.darkgray}>
          See restaurants near you.
        </FoodText>
      </View>
      {shops.length > 0 ? (
        <ShopGrid shops={shops} />
      ) : (
        <NoRestaurant
          message="Sinubukan kong mag hanap, pero wala akong makita. Sa ibang lugar na lang kaya?"
          onOtherLocation={() => navigation.navigate('ZarvikFoodAddressDetails')}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ title: { gap: 2, paddingHorizontal: 20, paddingTop: 14 } });
