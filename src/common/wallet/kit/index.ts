// The wallet's component kit by name: what its own screens and those of the services that pay from it are made of.
// The screens import the single files, so that each loads no more than it shows.

export { CustomDateInput } from '../../parts/fields/CustomDateInput';
export { CustomSelectionList } from '../../parts/fields/CustomSelectionList';
export { CustomTextInput } from '../../parts/fields/CustomTextInput';
export { CustomAmountInput, MobileNumberInput } from '../../parts/fields/numberInputs';
export { LoadingIndicator } from '../../parts/LoadingIndicator';
export { SearchField as SearchInput } from '../../parts/SearchField';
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
export { TransactionModal } from './TransactionDetails';
export { TransactionLog } from './TransactionLog';
