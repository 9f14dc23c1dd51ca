export { ZarvikMallSearch } from './Search';
export { ZarvikMallStore } from './Store';
export { ZarvikMallStoreSearch } from './StoreSearch';
