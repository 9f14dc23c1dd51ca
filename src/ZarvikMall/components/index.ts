// The shop's basic components. The others in this folder are imported from their own files.
export { BuyAgainButton } from './BuyAgainButton';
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
export { Card, FormerPrice, Loading, MallButton, MallPicture, NewTouchableOpacity, Price, Separator } from './kit';
export { Banner, LandingSubHeader, useBannerExtraHeight } from './LandingSubHeader';
export { MallDialog } from './MallDialog';
export { LoadingOverlay, PopupModalComponent } from './popups';
