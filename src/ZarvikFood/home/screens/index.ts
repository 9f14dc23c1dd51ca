export { FoodLandingTabs as ZarvikFoodLanding } from './FoodLandingTabs';
export { ZarvikFoodOnBoarding } from './OnBoarding';
export { ZarVikFoodSplashScreen } from './Splash';
