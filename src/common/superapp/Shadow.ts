export { Shadow } from '../parts/Shadow';
