export {
  ZarvikGoCreateZarwa,
  ZarvikGoHealthCare,
  ZarvikGoMaintance,
  ZarvikGoNewGuidelines,
  ZarvikGoOnBoardingBeta,
} from './introduction';
export { ZarvikGoLanding } from './ZarvikGoLanding';
