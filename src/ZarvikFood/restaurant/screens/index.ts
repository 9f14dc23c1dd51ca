export { ZarvikFoodShopOverview } from './ShopOverview';
