import { useCallback, useState } from 'react';
import { useFocusReading } from '@/common/hooks/useRefocus';
import { ZARVKI_MONO_REPO_CLIENT } from '@/graphql/clients';
import { onError } from '@/graphql/errorHandlers';
import { INSU_GET_POLICIES, INSU_GET_POLICY_STATUS, isPolicyCancelled } from '@/graphql/gateway/insurance';
import { useRequest } from '@/graphql/useRequest';
import { useAppSelector } from '@/store';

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

  useFocusReading(
    useCallback(() => {
      askPolicies({ input: { tuid, referenceNumber } });
      askStatus({ input: { currentDate, insuranceReferenceNumber: referenceNumber ?? '' } });
    }, [askPolicies, askStatus, tuid, referenceNumber, currentDate]),
  );

  const isHidden =
    !referenceNumber || hasBrokenDown || isPolicyCancelled(status.data) || (status.loading && policies.loading);
  const isFiled = Boolean(policies.data?.INSU_getPolicies?.length);
  const isOpen = status.data?.INSU_getPolicyStatus.success === 1;
  const ticket: TicketState | undefined = isHidden ? undefined : isFiled ? 'filed' : isOpen ? 'open' : 'closed';

  return {
    insuGetPolicyData: status.data,
    ticket,
    /** For when the delivery has moved on under the open page. */
    refresh: () => void askStatus({ input: { currentDate, insuranceReferenceNumber: referenceNumber ?? '' } }),
  };
}

export type TicketState = 'filed' | 'open' | 'closed';

const ORDINARY_REFUSALS = ['USER_INPUT_ERROR', 'BAD_USER_INPUT', 'AUTHENTICATION_ERROR'];
