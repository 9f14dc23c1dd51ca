import { BackControl } from '@/common/kit/BackControl';
import { useUnsavedChanges } from '@/common/navigation/useUnsavedChanges';

/** The back arrow of a form: asks before what was typed is lost. */
export function HeaderBackUnsaved() {
  return <BackControl look="arrow" delay={0} onBack={useUnsavedChanges(true)} />;
}
