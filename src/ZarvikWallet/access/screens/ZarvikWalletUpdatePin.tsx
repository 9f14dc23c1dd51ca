import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { useAlert } from '@/common/overlay/AlertProvider';
import { usePrompt } from '@/common/overlay/PromptProvider';
import { isCodeRefusal } from '@/common/wallet/errorCases';
import { onErrorAlert } from '@/graphql/errorHandlers';
import type { RequestError } from '@/graphql/requestError';
import { PinSetup } from '../components/pins/PinSetup';
import { pinChanged } from '../model/pinChanged';

/** A new transaction PIN for whoever forgot the old one and has proved to own the number. */
export function ZarvikWalletUpdatePin() {
  const navigation = useAppNavigation();
  const { otp, event } = useParams<'ZarvikWalletUpdatePin'>();
  const alert = useAlert();
  const prompt = usePrompt();

  function goOn() {
    // Past the recovery methods, to the screen that asked for the PIN.
    navigation.pop(2);
    if (!event) navigation.navigate('ZarvikWalletHomePage');
  }

  function refuse(error: RequestError) {
    onErrorAlert({ alert, error, navigation });
    // The recovery methods, just below, send a new code.
    if (error.graphQLErrors.some(isCodeRefusal)) navigation.pop();
  }

  return <PinSetup type="TPIN" otp={otp} onSaved={() => prompt(pinChanged('TPIN', goOn))} onRefused={refuse} />;
}
