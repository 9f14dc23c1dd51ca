export { ZarvikGoCreateZarwa, ZarvikGoHealthCare, ZarvikGoNewGuidelines, ZarvikGoOnBoardingBeta } from './introduction';
export { ZarvikGoLanding } from './ZarvikGoLanding';
