import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { useAlert } from '@/common/overlay/AlertProvider';
import { usePrompt } from '@/common/overlay/PromptProvider';
import { onErrorAlert } from '@/graphql/errorHandlers';
import { PinSetup } from '../pins/PinSetup';
import { pinChanged } from '../pins/pinChanged';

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

  return (
    <PinSetup
      type="TPIN"
      otp={otp}
      onSaved={() => prompt(pinChanged('TPIN', goOn))}
      onRefused={(error) => onErrorAlert({ alert, error, navigation })}
    />
  );
}
