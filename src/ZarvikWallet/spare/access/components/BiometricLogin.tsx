import { StyleSheet } from 'react-native';
import { LoadingIndicator } from '@/common/kit/LoadingIndicator';
import { Text } from '@/common/kit/Text';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { PromptModal } from '@/common/presets/wallet/modals';
import { COLOR, FONT } from '@/common/theme/standard';
import { useBiometricLogin } from '../hooks/useBiometricLogin';

interface BiometricLoginProps {
  setErrorMessage: (message: string) => void;
  setPinCode: (pinCode: string) => void;
}

/**
 * A link to log in with the fingerprint, for below the MPIN keypad. No page uses it yet, because it may register a new
 * key as soon as it mounts. On the login page, that would be before the user has entered the MPIN.
 */
export function BiometricLogin({ setErrorMessage, setPinCode }: BiometricLoginProps) {
  const { loading, isEnabled, busy, isKeyUnusable, logIn, disableLogin } = useBiometricLogin(setErrorMessage);

  function startLogin() {
    setPinCode('');
    setErrorMessage('');
    logIn();
  }

  if (loading) return <LoadingIndicator isLoading size="small" color={COLOR.YELLOW} />;
  if (!isEnabled) return null;
  return (
    <>
      <ThrottledOpacity onPress={startLogin} style={styles.link}>
        <Text style={styles.label}>or login with Fingerprint</Text>
      </ThrottledOpacity>
      <AlertOverlay visible={busy} />
      <PromptModal
        visible={isKeyUnusable}
        event="warning"
        title="Attention"
        message="Biometrics has been disabled on this device. You can enable this feature in zarvikwallet settings."
        onPress={disableLogin}
      />
    </>
  );
}

const styles = StyleSheet.create({
  link: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  label: { fontFamily: FONT.BOLD, color: COLOR.ORANGE },
});
