import { useCallback, useState } from 'react';
import { ZARVKI_MONO_REPO_CLIENT } from '@/graphql/clients';
import { onError } from '@/graphql/errorHandlers';
import { INSU_GET_POLICIES, INSU_GET_POLICY_STATUS, isPolicyCancelled } from '@/graphql/gateway/insurance';
import { useRequest } from '@/graphql/useRequest';
import { useAppSelector } from '@/store';
import { useFocusReading } from '@/utils/useRefocus';

/** What the insurer says about a delivery, asked again whenever its page comes to the front. */
export function usePolicy(referenceNumber: string | null) {
  const tuid = useAppSelector((state) => state.session.user.id);
  const [currentDate] = useState(() => new Date().toISOString());
  const [hasBrokenDown, setBrokenDown] = useState(false);
  const client = ZARVKI_MONO_REPO_CLIENT;

  const [askStatus, status] = useRequest(INSU_GET_POLICY_STATUS, { client });
  const [askPolicies, policies] = useRequest(INSU_GET_POLICIES, {
    client,
    onError: (error) => {
      onError(error);
      if (error.graphQLErrors.some(({ code = '' }) => !ORDINARY_REFUSALS.includes(code))) setBrokenDown(true);
    },
  });

  const read = useCallback(() => {
    askPolicies({ input: { tuid, referenceNumber } });
    askStatus({ input: { currentDate, insuranceReferenceNumber: referenceNumber ?? '' } });
  }, [askPolicies, askStatus, tuid, referenceNumber, currentDate]);
  useFocusReading(read);

  function ticketState(): TicketState | undefined {
    if (!referenceNumber || hasBrokenDown || isPolicyCancelled(status.data)) return undefined;
    if (status.loading && policies.loading) return undefined;
    if (policies.data?.INSU_getPolicies?.length) return 'filed';
    // Without both answers nobody can tell that it is too late, or not filed yet.
    if (!policies.data || !status.data) return status.loading || policies.loading ? undefined : 'unknown';
    return status.data.INSU_getPolicyStatus.success === 1 ? 'open' : 'closed';
  }

  return {
    insuGetPolicyData: status.data,
    ticket: ticketState(),
    readAgain: read,
    /** For when the delivery has moved on under the open page. */
    refresh: () => void askStatus({ input: { currentDate, insuranceReferenceNumber: referenceNumber ?? '' } }),
  };
}

export type TicketState = 'filed' | 'open' | 'closed' | 'unknown';

const ORDINARY_REFUSALS = ['USER_INPUT_ERROR', 'BAD_USER_INPUT', 'AUTHENTICATION_ERROR'];
