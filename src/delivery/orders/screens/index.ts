export { DeliveryRating } from './DeliveryRating';
export { DeliveryTracking } from './DeliveryTracking';
export { OrderCancellation } from './OrderCancellation';
export { SelectedDeliveries } from './SelectedDeliveries';
export { SelectedDelivery } from './SelectedDelivery';
