export { ZarvikFoodCategoriesScreen } from './CategoriesScreen';
export { ZarvikFoodSearch } from './Search';
export { ZarvikFoodShopCategories } from './ShopCategories';
