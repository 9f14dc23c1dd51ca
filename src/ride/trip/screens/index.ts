export { ZarvikGoFindingDriver } from './ZarvikGoFindingDriver';
export { ZarvikGoOnTheWayRoute } from './ZarvikGoOnTheWayRoute';
export { ZarvikGoRateDriver } from './ZarvikGoRateDriver';
