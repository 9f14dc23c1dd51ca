import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useParams } from '@/common/navigation/hooks';
import { COLOR } from '@/common/theme/standard';
import { ApprovedRegistration } from '../states/ApprovedRegistration';
import { BlockedAccount } from '../states/BlockedAccount';
import { DeletedAccount, HaveInactiveAccount, WalletOnHold } from '../states/closed';
import { NoAccount } from '../states/NoAccount';
import { SecureWithMPIN, SecurewithPIN } from '../states/pinPrompts';
import { PendingKyc, RejectedKyc, Unverified } from '../states/registration';

/** Each reads what it needs from this route's parameters. */
const STATES = new Map<string | undefined, ComponentType>([
  ['onHold', WalletOnHold],
  ['approvedRegistration', ApprovedRegistration],
  ['noPin', SecurewithPIN],
  ['noMpin', SecureWithMPIN],
  ['noAccount', NoAccount],
  ['pendingKYC', PendingKyc],
  ['rejectedKYC', RejectedKyc],
  ['unverified', Unverified],
  ['blockedAccount', BlockedAccount],
  ['deletedAccount', DeletedAccount],
  ['haveInactiveAccount', HaveInactiveAccount],
]);

/** Shows any sub-app's visitor the state of their wallet account. */
export function ZarvikWalletRestricted() {
  const State = STATES.get(useParams<'ZarvikWalletRestricted'>().component);
  return <View style={styles.page}>{State && <State />}</View>;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: COLOR.WHITE } });
