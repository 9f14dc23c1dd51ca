import { useEffect, useEffectEvent, useState } from 'react';
import { LoadingIndicator } from '@/common/kit/LoadingIndicator';
import { useParams } from '@/common/navigation/hooks';
import { SomethingWentWrong } from '@/common/presets/wallet/status';
import { useYellowHeader } from '@/common/presets/wallet/useWalletHeader';
import type { RequestError } from '@/graphql/requestError';
import { useTask } from '@/graphql/useTask';
import { CheckIdleState } from '../../../../foundation/components/CheckIdleState';
import { FlagSecureScreen } from '../../../../foundation/components/FlagSecureScreen';
import type { ProviderHomeParams } from '../../../routes';
import { SuccessCard } from '../../components/SuccessCard';
import { PendingEnrollment, RegisterAccount } from '../components/enrollmentStates';
import { VerifiedAccount } from '../components/VerifiedAccount';
import { type Enrollments, standingOf } from '../model/enrollment';
import { BDO, GCASH, type LinkedProvider } from '../model/providers';

export function ZarvikWalletBDOHomePage() {
  return <ProviderHome at={BDO} {...useParams<'ZarvikWalletBDOHomePage'>()} />;
}

export function ZarvikWalletGcashHomePage() {
  return <ProviderHome at={GCASH} {...useParams<'ZarvikWalletGcashHomePage'>()} />;
}

function ProviderHome({ at, provider, successLink = false }: ProviderHomeParams & { at: LinkedProvider }) {
  const [enrollments, setEnrollments] = useState<Enrollments>();
  const [error, setError] = useState<RequestError>();
  const [isJustLinked, setJustLinked] = useState(successLink);
  const [read, isReading] = useTask(at.read, { onCompleted: setEnrollments, onError: setError });
  const open = useEffectEvent(() => void read());
  useEffect(() => open(), []);
  useYellowHeader(at.name);

  function content() {
    if (!enrollments) {
      return error && !isReading ? (
        <SomethingWentWrong error={error} onRefetch={() => read()} />
      ) : (
        <LoadingIndicator isLoading isFlex />
      );
    }
    const { linked, pendingRecord } = enrollments;
    if (pendingRecord && standingOf(pendingRecord) === 'waiting') {
      return <PendingEnrollment at={at} record={pendingRecord} />;
    }
    if (!linked) return <RegisterAccount at={at} provider={provider} rejected={pendingRecord} />;
    return (
      <>
        <VerifiedAccount at={at} provider={provider} record={linked} />
        <SuccessCard
          visible={isJustLinked}
          picture={at.logo}
          title="Linking Successful!"
          message={at.words.linked}
          label="Continue"
          onPress={() => setJustLinked(false)}
        />
      </>
    );
  }

  return (
    <FlagSecureScreen>
      <CheckIdleState>{content()}</CheckIdleState>
    </FlagSecureScreen>
  );
}
