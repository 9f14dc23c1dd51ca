import type { ResultOf } from 'gql.tada';
import type { GET_ACCOUNT_RECOVERY } from '@/graphql/wallet/recovery';

/** A security question that the account's owner has answered. */
export type RecoveryRecord = ResultOf<typeof GET_ACCOUNT_RECOVERY>['getAccountRecovery'][number];
