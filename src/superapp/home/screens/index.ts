export { ConsumerLanding } from './ConsumerLanding';
export { SelectedAdvertisement } from './SelectedAdvertisement';
export { ServiceMaintenance, SuperAppServiceMaintenance } from './ServiceMaintenance';
