export { ZarvikGoFindingDriver } from './ZarvikGoFindingDriver';
export { ZarvikGoOnTheWayRoute } from './ZarvikGoOnTheWayRoute';
export { ZarvikGoRateDriver, ZarvikGoRateDriver as RateDriver } from './ZarvikGoRateDriver';
