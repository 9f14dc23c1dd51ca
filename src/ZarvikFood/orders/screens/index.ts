export { ZarvikFoodActivities } from './Activities';
export { ZarvikFoodOrder } from './Order';
export { ZarvikFoodOrderTransactions } from './OrderTransactions';
