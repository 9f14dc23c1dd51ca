export { ScreenTitle as HeaderTitle } from '@/common/kit/ScreenTitle';
