export { ZarvikFoodDriver } from './Driver';
export { ZarvikFoodOrderDetails } from './OrderDetails';
export { ZarvikRiderRating } from './RiderRating';
