export { ZarvikMallProductRatings } from './ProductRatings';
export { ZarvikMallRateProduct } from './RateProduct';
export { ZarvikMallRateProductCamera } from './RateProductCamera';
