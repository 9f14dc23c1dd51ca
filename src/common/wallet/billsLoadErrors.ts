import type { ServerError } from '@/graphql/requestError';
import { coded, errorHandling, type Failure, REFUSED_PROOFS } from './errorCases';

interface SubApp {
  /** The code of a payment that the biller or the network hasn't confirmed yet. */
  pendingCode: string;
  home: string;
  /** Whether a plain failure also opens the home, unless the caller gave an empty title. */
  leavesOnFailure: boolean;
}

function errorUtility({ pendingCode, home, leavesOnFailure }: SubApp) {
  function tell({ prompt, navigation, title = 'Transaction Failed', message, onPress }: Failure, refusal: ServerError) {
    const exhausted = coded('VALIDATORMAXREQUEST')(refusal);
    prompt?.({
      type: exhausted ? 'warning' : 'error',
      title: exhausted ? 'Max Attempt Reached' : title,
      message: message || refusal.message,
      event: 'ZARVIKBILLSLOAD',
      onPress,
    });
    if (leavesOnFailure && title !== '') navigation.navigate(home);
  }

  function tellPending({ prompt, navigation }: Failure, { message, payload }: ServerError) {
    prompt?.({
      type: 'warning',
      title: String(payload?.errorTitle ?? ''),
      message,
      event: 'ZARVIKBILLSLOAD',
      onPress: () => navigation.navigate(home),
    });
  }

  return {
    StandardErrorHandling: errorHandling<Failure>([...REFUSED_PROOFS, [coded(pendingCode), tellPending]], tell),
  };
}

/** `ErrorUtility` of the bills sub-app. */
export const BillsErrorUtility = errorUtility({
  pendingCode: 'billsPending',
  home: 'ZarvikBillsHome',
  leavesOnFailure: false,
});

/** `ErrorUtility` of the load sub-app. */
export const LoadErrorUtility = errorUtility({
  pendingCode: 'loadPending',
  home: 'ZarvikLoadHome',
  leavesOnFailure: true,
});
