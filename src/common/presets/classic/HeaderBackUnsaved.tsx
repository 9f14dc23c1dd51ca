import { BackControl } from '@/common/kit/BackControl';
import { useAppNavigation } from '@/common/navigation/hooks';
import { useZarvikAlert } from '@/common/overlay/ZarvikAlertProvider';

/** The back arrow of a form: asks before what was typed is lost. */
export function HeaderBackUnsaved() {
  const navigation = useAppNavigation();
  const alert = useZarvikAlert();
  const ask = () =>
    alert({
      imageType: 'question',
      title: 'Unsaved Changes',
      message: 'You are about to close form with unsaved changes. Would you like to proceed?',
      buttonLeftText: 'No',
      buttonRightText: 'Yes',
      onPressButtonRight: () => navigation.goBack(),
    });
  return <BackControl look="arrow" delay={0} onBack={ask} />;
}
