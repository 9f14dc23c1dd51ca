import { isLocalNumber } from '@/common/contacts/mobileNumber';
import { type ContactRules, modifyPlaceholderAccordingToChannel } from '@/ZarvikWallet/verification/model/videoCall';

/** For a field that contains the whole mobile number: eleven digits that begin with "09". */
export const LOCAL_NUMBER: ContactRules = {
  isComplete: isLocalNumber,
  requiredMessage: (channelName) => `${modifyPlaceholderAccordingToChannel(channelName)} is required.`,
  invalidMessage: 'Mobile number must be valid.',
};
