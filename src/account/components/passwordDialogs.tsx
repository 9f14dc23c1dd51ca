import { Dialog } from '@/common/kit/DialogCard';
import { Text } from '@/common/kit/Text';
import { COLOR, FONT } from '@/common/theme/standard';

const WARNING = require('@/assets/images/warning.png');
const SUCCESS = require('@/assets/images/Sucess.png');

const PASSWORD_CHANGED = 'Your password has now been successfully changed. You may now log in using your new password.';

interface MaxAttempsModalProps {
  isVisible: boolean;
  setVisible: (visible: boolean) => void;
}

export function MaxAttempsModal({ isVisible, setVisible }: MaxAttempsModalProps) {
  const close = () => setVisible(false);
  return (
    <Dialog
      visible={isVisible}
      onBack={close}
      picture={WARNING}
      title="Max Attempts Reached"
      buttons={[{ label: 'Ok', onPress: close }]}
    >
      <Text style={{ fontSize: 14, lineHeight: 20, textAlign: 'center', marginTop: 8 }}>
        You have reached the maximum number of attempts to enter correct OTP. Please try again after{' '}
        <Text style={{ fontFamily: FONT.BOLD }}>30 minutes</Text>.
      </Text>
    </Dialog>
  );
}

interface SuccessResetPasswordModalProps extends MaxAttempsModalProps {
  goToLogin: () => void;
}

export function SuccessResetPasswordModal({ isVisible, setVisible, goToLogin }: SuccessResetPasswordModalProps) {
  const close = () => {
    setVisible(false);
    goToLogin();
  };
  return (
    <Dialog
      visible={isVisible}
      onBack={close}
      picture={SUCCESS}
      title="Password Reset Successful"
      message={PASSWORD_CHANGED}
      buttons={[{ label: 'Ok', onPress: close }]}
    />
  );
}

interface ChangePasswordConfirmationModalProps {
  showConfirmationChangePassword: boolean;
  setConfirmationChangePassword: (visible: boolean) => void;
  patchUserChangePassword: () => void;
}

export function ChangePasswordConfirmationModal({
  showConfirmationChangePassword,
  setConfirmationChangePassword,
  patchUserChangePassword,
}: ChangePasswordConfirmationModalProps) {
  const close = () => setConfirmationChangePassword(false);
  const change = () => {
    close();
    patchUserChangePassword();
  };
  return (
    <Dialog
      visible={showConfirmationChangePassword}
      onBack={close}
      picture={WARNING}
      title="Change Password"
      titleStyle={{ color: COLOR.YELLOW }}
      message="Are you sure you want to change your password?"
      buttons={[
        { label: 'No', kind: 'outline', onPress: close },
        { label: 'Yes', onPress: change },
      ]}
    />
  );
}

interface ChangePasswordSuccessModalProps {
  navigation: { pop: (count?: number) => void };
  successfulChangePassword: boolean;
  setSuccessfulChangePassword: (visible: boolean) => void;
}

export function ChangePasswordSuccessModal({
  navigation,
  successfulChangePassword,
  setSuccessfulChangePassword,
}: ChangePasswordSuccessModalProps) {
  const close = () => {
    setSuccessfulChangePassword(false);
    // Closes `ConsumerChangePassword` and `EnterPassword` below it.
    navigation.pop(2);
  };
  return (
    <Dialog
      visible={successfulChangePassword}
      onBack={close}
      picture={SUCCESS}
      title="Password Changed"
      titleStyle={{ color: COLOR.ORANGE }}
      message={PASSWORD_CHANGED}
      buttons={[{ label: 'OK', onPress: close }]}
    />
  );
}
