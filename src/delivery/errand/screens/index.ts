export { Revuzu } from './Revuzu';
export { RevuzuDetails } from './RevuzuDetails';
export { RevuzuSearchAddress } from './RevuzuSearchAddress';
export { NearbyStores, PartnerBranches } from './storeLists';
