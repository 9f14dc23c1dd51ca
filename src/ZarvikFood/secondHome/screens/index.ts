export { ZarvikFoodHomePromotionScreen } from './HomePromotionScreen';
export { ZarvikFoodHomeScreen } from './HomeScreen';
