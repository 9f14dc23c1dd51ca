export { ScreenTitle as HeaderTitle } from '../parts/ScreenTitle';
