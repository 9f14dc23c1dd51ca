export { ZarvikFoodActivities } from './Activities';
export { ZarvikFoodOrder } from './Order';
