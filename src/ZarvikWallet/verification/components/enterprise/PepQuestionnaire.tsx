import { PepQuestionnaire as Questionnaire } from '../pep/PepQuestionnaire';
import { useEnterpriseApplication } from './ContextEnterpriseApplication';

export function PepQuestionnaire() {
  const { pepInfo, setPepInfo, setCurrentIndex } = useEnterpriseApplication();
  return <Questionnaire {...{ pepInfo, setPepInfo, setCurrentIndex }} hasPreviousButton={false} isKyc={false} />;
}
