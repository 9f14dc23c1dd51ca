import { useEffect } from 'react';
import { Image, StyleSheet } from 'react-native';
import { useAppNavigation } from '@/common/navigation/hooks';
import { FoodImages } from '../../images';
import { FOOD_COLOR } from '../../theme';
import { enterFood } from '../model/enterFood';

export function ZarVikFoodSplashScreen() {
  const navigation = useAppNavigation();
  useEffect(() => {
    let shown = true;
    enterFood().then(
      (next) => shown && navigation.replace(next),
      (fault) => {
        console.log('[Food] Entry:', fault);
        if (shown) navigation.replace('SuperAppServiceMaintenance', { service: 'FOOD' });
      },
    );
    return () => {
      shown = false;
    };
  }, [navigation]);

  return <Image source={FoodImages.splash_new} style={styles.picture} accessibilityLabel="zarvikfood" />;
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%', backgroundColor: FOOD_COLOR.yellow } });
