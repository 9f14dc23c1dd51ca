export { ActivitiesTabs } from './Activities';
