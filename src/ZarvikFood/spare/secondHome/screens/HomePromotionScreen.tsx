import { ScrollView, StyleSheet } from 'react-native';
import { Page } from '@/common/kit/Page';
import { useParams } from '@/common/navigation/hooks';
import { FoodScreenHeader } from '@/ZarvikFood/components/FoodScreenHeader';
import { ShopGrid } from '../components/ShopTile';
import { promotionTitle } from '../model/promotionTitle';

/** All restaurants of one promotion, as the home has loaded them. */
export function ZarvikFoodHomePromotionScreen() {
  const { item } = useParams<'ZarvikFoodHomePromotionScreen'>();
  return (
    <Page>
      <FoodScreenHeader hasBack title={promotionTitle(item?.name)} titleStyle={styles.title} />
      <ScrollView>
        <ShopGrid shops={item?.shopsWithPromo ?? []} />
      </ScrollView>
    </Page>
  );
}

const styles = StyleSheet.create({ title: { fontSize: 17 } });
