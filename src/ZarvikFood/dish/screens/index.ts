export { ZarvikFoodItemDetails } from './ItemDetails';
