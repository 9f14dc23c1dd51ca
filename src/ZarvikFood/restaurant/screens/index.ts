export { ZarvikFoodRestaurantOverview } from './RestaurantOverview';
export { ZarvikFoodShopOverview } from './ShopOverview';
