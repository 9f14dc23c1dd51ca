export { ZarvikMallProductDetails } from './ProductDetails';
