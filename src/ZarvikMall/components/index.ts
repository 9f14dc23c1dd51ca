// MallComponents: what the areas of the shop share. Product tiles and grids are imported by themselves, since they
// bring a list package along.
export { BuyAgainButton } from './BuyAgainButton';
export { Card, FormerPrice, Loading, MallButton, MallPicture, NewTouchableOpacity, Price, Separator } from './basics';
export {
  AlertModal,
  DynamicMessageModal,
  DynamicOptionModal,
  MessageModal,
  TpinMaxAttemptModal,
  UploadModal,
} from './dialogs';
export { HeaderTab } from './HeaderTab';
export { Header, HeaderBack, HeaderRight, HeaderTitle } from './headers';
export { Banner, LandingSubHeader, useBannerGrowth } from './LandingSubHeader';
export { MallDialog } from './MallDialog';
export { LoadingOverlay, PopupModalComponent } from './popups';
