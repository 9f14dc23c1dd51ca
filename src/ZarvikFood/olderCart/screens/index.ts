export { ZarvikFoodCart } from './Cart';
