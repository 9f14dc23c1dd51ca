export { ZarvikMallCategoriesSearch } from './CategoriesSearch';
export { ZarvikMallLanding } from './Landing';
