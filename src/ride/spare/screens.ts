export { ZarvikGoRateDriver as RateDriver } from '../trip/screens/ZarvikGoRateDriver';
export { ZarvikGoMaintance } from './entry/screens/Maintenance';
export { ZarvikGoFrequentlyUsed, ZarvikGoRecentDestinations } from './places/screens/samplePlaces';
