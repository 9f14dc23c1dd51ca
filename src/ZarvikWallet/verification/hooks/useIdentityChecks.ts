import { useEffect, useRef } from 'react';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { useAppNavigation } from '@/common/navigation/hooks';
import { useAlert } from '@/common/overlay/AlertProvider';
import { coded } from '@/common/wallet/errorCases';
import { ZARVIK_WALLET_ENTEPRISE_GRAPHQL_CLIENT } from '@/graphql/clients';
import { GET_CHECK_BLOCKED_ACCOUNT_RECORD, POST_VERIFY_IF_PEP } from '@/graphql/enterprise/verification';
import { onErrorAlert } from '@/graphql/errorHandlers';
import { useRequest } from '@/graphql/useRequest';
import { useVerify } from '../components/wizard/VerifyContext';
import { type Application, blockedCheckInput, pepCheckInput } from '../model/application';

const PRIVATE = { client: ZARVIK_WALLET_ENTEPRISE_GRAPHQL_CLIENT, policy: 'no-cache' } as const;

/** Asks whether the applicant has a blocked account, then whether they are politically exposed, and goes on. */
export function useIdentityChecks(isComplete: (application: Application) => boolean) {
  const navigation = useAppNavigation();
  const alert = useAlert();
  const verify = useVerify();
  const newest = useRef(verify);
  useEffect(() => {
    newest.current = verify;
  });

  const [checkPep, pep] = useRequest(POST_VERIFY_IF_PEP, {
    ...PRIVATE,
    onCompleted: ({ postVerifyIfPep: isPep }) => {
      verify.setPepInfo((pepInfo) => ({ ...pepInfo, isPep }));
      verify.next();
    },
    onError: (error) => onErrorAlert({ alert, error }),
  });

  const [checkBlocked] = useRequest(GET_CHECK_BLOCKED_ACCOUNT_RECORD, {
    ...PRIVATE,
    // Nothing covers the form during this check, so its answer may be about what no longer stands there.
    onCompleted: (_, { input }): Promise<void> | undefined => {
      if (JSON.stringify(input) !== JSON.stringify(blockedCheckInput(newest.current))) return run();
      return isComplete(newest.current) ? checkPep({ input: pepCheckInput(newest.current) }) : undefined;
    },
    onError: (error) => {
      if (error.graphQLErrors.some(coded('EXISTING_BLOCKED_ACCOUNT'))) {
        navigation.push('ZarvikWalletRestricted', { component: 'haveInactiveAccount' });
      } else {
        onErrorAlert({ alert, error });
      }
    },
  });

  async function run(): Promise<void> {
    if (isComplete(newest.current)) await checkBlocked({ input: blockedCheckInput(newest.current) });
  }

  return { check: useOneAtATime(run), processing: pep.loading };
}
