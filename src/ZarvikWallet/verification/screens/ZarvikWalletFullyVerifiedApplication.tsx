import { useEffect } from 'react';
import { LoadingIndicator } from '@/common/kit/LoadingIndicator';
import { Text } from '@/common/kit/Text';
import { Wordmark } from '@/common/kit/Wordmark';
import { useAppNavigation } from '@/common/navigation/hooks';
import { SomethingWentWrong } from '@/common/presets/wallet/status';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { useAccount } from '@/common/wallet/useAccount';
import { ZARVIK_WALLET_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import { useQuery } from '@/graphql/useRequest';
import {
  GET_CHECK_FULLY_VERIFIED_UPGRADE_REQUEST,
  GET_CHECK_PENDING_DISBURSEMENT_ACCOUNT,
} from '@/graphql/wallet/upgrades';
import { useAppDispatch } from '@/store';
import { CheckIdleState } from '@/ZarvikWallet/foundation/components/CheckIdleState';
import { bank_icon, schedule_icon } from '@/ZarvikWallet/images';
import { FormPage } from '../components/FormPage';
import { FinishRequirement, NotFinishRequirement } from '../components/upgrade/requirementCards';
import { SCHEDULE_SUBMITTED, type SubmittedCall } from '../model/videoCall';

export function ZarvikWalletFullyVerifiedApplication() {
  useWalletHeader({ title: 'Upgrade Account' });
  return (
    // Also wraps the loading state, so that a locked page stays locked during a refetch.
    <CheckIdleState>
      <Requirements />
    </CheckIdleState>
  );
}

function Requirements() {
  const { zarwaAccount, getMyAccount, getMyAccountLoading } = useAccount();
  const linked = Boolean(zarwaAccount.isLinked);
  // Refetches on focus, because a request may have arrived although its response was lost.
  const callQuery = useQuery(GET_CHECK_FULLY_VERIFIED_UPGRADE_REQUEST, { client, refetchOnFocus: true });
  const bankQuery = useQuery(GET_CHECK_PENDING_DISBURSEMENT_ACCOUNT, { client, skip: linked, refetchOnFocus: true });
  useEffect(() => {
    getMyAccount();
  }, [getMyAccount]);

  function retry() {
    getMyAccount();
    callQuery.refetch();
    if (!linked) bankQuery.refetch();
  }

  const error = callQuery.error ?? bankQuery.error;
  if (getMyAccountLoading || callQuery.loading || bankQuery.loading)
    return <LoadingIndicator isLoading isFlex size="small" />;
  if (error || !callQuery.data) return <SomethingWentWrong error={error} onRefetch={retry} />;
  return (
    <FormPage
      banner={null}
      footer={null}
      title="Upgrade Account"
      text="Choose your preferred verification method below to upgrade your account to Fully Verified."
    >
      <BankCard linked={linked} pending={Boolean(bankQuery.data?.getCheckPendingDisbursementAccount.result)} />
      <VideoCallCard {...callQuery.data.getCheckFullyVerifiedUpgradeRequest} />
    </FormPage>
  );
}

function BankCard({ linked, pending }: { linked: boolean; pending: boolean }) {
  const navigation = useAppNavigation();
  const dispatch = useAppDispatch();
  const card = { icon: bank_icon, title: 'Link Account via Bank Transfer' };
  if (linked) {
    return (
      <FinishRequirement
        {...card}
        title="Account Linked"
        text="Your application has been approved. Your link account has been verified."
      />
    );
  }
  if (pending) {
    return (
      <FinishRequirement {...card} text="Linking your zarvikwallet account to your bank account is in progress." />
    );
  }
  return (
    <NotFinishRequirement
      {...card}
      text={
        <Text>
          Link your <Wordmark /> account to your bank account via Bank Transfer. It is a faster and easier way to verify
          your account. One successful transfer will automatically upgrade your account from basic to fully verified.
        </Text>
      }
      label="Link Now"
      onPress={() => {
        dispatch({ type: 'SET_ZARWA_EVENTS_REDIRECT', payload: { event: 'upgradeAccount', value: true } });
        navigation.push('ZarvikWalletBankTransferHome', { screenLabel: 'Link Account' });
      }}
    />
  );
}

interface VideoCallCardProps {
  hasVcs: boolean;
  isPendingVcs: boolean;
  request: SubmittedCall | null;
}

function VideoCallCard({ hasVcs, isPendingVcs, request }: VideoCallCardProps) {
  const navigation = useAppNavigation();
  if (hasVcs) {
    return (
      <FinishRequirement
        icon={schedule_icon}
        title={isPendingVcs ? 'Video Call Requested' : 'Video Call Approved'}
        text={isPendingVcs ? SCHEDULE_SUBMITTED : 'Your video call has been carefully reviewed and approved.'}
        request={request}
      />
    );
  }
  return (
    <NotFinishRequirement
      icon={schedule_icon}
      title="Request Video Call"
      text="Request a video call for verification. The Customer Service Representative will assess your chosen schedule and contact you within 24-72hrs for verification and approval of your request for a fully verified account."
      label="Schedule Now"
      onPress={() => navigation.navigate('ZarvikWalletVideoCallSchedule')}
    />
  );
}
