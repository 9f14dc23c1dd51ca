import { StackActions } from '@react-navigation/native';
import { Button } from '@/common/kit/Button';
import { Page } from '@/common/kit/Page';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import { FoodHeader, FoodHeaderImageBackground } from '@/ZarvikFood/components/FoodHeader';
import { FoodSpinner } from '@/ZarvikFood/components/FoodSpinner';

// Placeholders that are only exported: no navigator registers them. The route `ZarvikFoodSelectedOrder` doesn't exist
// either.

export function ZarvikFoodFavorites() {
  return (
    <Page>
      <FoodHeaderImageBackground searchBox={false}>
        <FoodHeader />
      </FoodHeaderImageBackground>
      <FoodSpinner isLoading isFlex color="black" />
    </Page>
  );
}

export function ZarvikFoodOrders() {
  const navigation = useAppNavigation();
  return (
    <Page>
      <Text>Orders</Text>
      <Button
        kind="text"
        label="Go To Selected Order"
        onPress={() => navigation.dispatch(StackActions.push('ZarvikFoodSelectedOrder'))}
      />
    </Page>
  );
}

export function ZarvikFoodSettings() {
  return <Text>Settings</Text>;
}
