export { ZarvikFoodPlaceOrder } from './PlaceOrder';
