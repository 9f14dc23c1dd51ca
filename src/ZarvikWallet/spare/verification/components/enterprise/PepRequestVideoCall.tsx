import { useEnterpriseApplication } from '@/ZarvikWallet/verification/components/enterprise/ContextEnterpriseApplication';
import { PepRequestVideoCall as VideoCallForm } from '@/ZarvikWallet/verification/components/pep/PepRequestVideoCall';

/** The application doesn't use this page, as businesses need no video call. */
export function PepRequestVideoCall() {
  const { pepInfo, setPepInfo, setCurrentIndex } = useEnterpriseApplication();
  return <VideoCallForm {...{ pepInfo, setPepInfo, setCurrentIndex }} />;
}
