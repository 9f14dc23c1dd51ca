export { ZarvikMallLanding } from './Landing';
