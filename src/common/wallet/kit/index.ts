// The wallet's component kit: what its own screens and those of the services that pay from it are made of.

export { CheckIdleState, CheckIdleStateContext } from '../CheckIdleState';
export { FlagSecureScreen } from '../FlagSecureScreen';
export { TransferableAndNonTransferableBalance, TransferableHeaderReminder } from './balance';
export { DisabledButton, OrangeButton, PreviousNextButton, YellowButton } from './buttons';
export { HeaderDownloadReceipt } from './HeaderDownloadReceipt';
export { HeaderKebab } from './HeaderKebab';
export {
  HeaderBack,
  HeaderCancel,
  HeaderHomeBackground,
  HeaderImageBackground,
  HeaderRight,
  HeaderTitle,
  HeaderTitleRevamp,
} from './headers';
export { CancelModalPrompt, LeavePromptModal, PromptModal, QuestionModal } from './modals';
export { PolicyNote } from './PolicyNote';
export { CircleIndicator, NumberBoxes, NumberInputBox, NumPad } from './pinEntry';
export { EnterNewConfirmPinValidator, EnterPinValidator, SplashHome } from './pinScreens';
export { SwipeProceedButton } from './SwipeProceedButton';
export { BuildingBottom, NoData, Separator, SomethingWentWrong, SwipeDownToRefresh } from './status';
export { TransactionDetails } from './TransactionDetails';
export { TransactionLog } from './TransactionLog';
