export { ZarvikFoodCategories } from './Categories';
export { ZarvikFoodCategoriesScreen } from './CategoriesScreen';
export { ZarvikFoodHomeSearch } from './HomeSearch';
export { ZarvikFoodSearch } from './Search';
export { ZarvikFoodShopCategories } from './ShopCategories';
