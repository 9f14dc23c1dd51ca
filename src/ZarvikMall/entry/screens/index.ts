export { ZarvikMallOnBoarding } from './OnBoarding';
export { ZarvikMallSplashScreen } from './Splash';
