import { PepQuestionnaire as Questionnaire } from '../pep/PepQuestionnaire';
import { PepRequestVideoCall as VideoCallForm } from '../pep/PepRequestVideoCall';
import { useEnterpriseApplication } from './ContextEnterpriseApplication';

export function PepQuestionnaire() {
  const { pepInfo, setPepInfo, setCurrentIndex } = useEnterpriseApplication();
  return <Questionnaire {...{ pepInfo, setPepInfo, setCurrentIndex }} hasPreviousButton={false} isKyc={false} />;
}

/** Not among the application's pages: the service asks businesses for no call. */
export function PepRequestVideoCall() {
  const { pepInfo, setPepInfo, setCurrentIndex } = useEnterpriseApplication();
  return <VideoCallForm {...{ pepInfo, setPepInfo, setCurrentIndex }} />;
}
