export { FoodLandingTabs as ZarvikFoodLanding } from './FoodLandingTabs';
export { ZarvikFoodOnBoarding } from './OnBoarding';
export { ZarvikFoodFavorites, ZarvikFoodOrders, ZarvikFoodSettings } from './placeholders';
export { ZarVikFoodSplashScreen } from './Splash';
