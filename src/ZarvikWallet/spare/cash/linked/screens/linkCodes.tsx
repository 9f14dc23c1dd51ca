import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { openAfresh } from '@/common/navigation/openAfresh';
import { useYellowHeader } from '@/common/presets/wallet/useWalletHeader';
import { coded } from '@/common/wallet/errorCases';
import { useTask } from '@/graphql/useTask';
import { CodePage, useCodeEntry } from '../../../../access/components/CodePage';
import { FlagSecureScreen } from '../../../../foundation/components/FlagSecureScreen';
import { useErrorAlert } from '../../../../foundation/hooks/useErrorAlert';
import { BDO, GCASH, type LinkedProvider, type OutsideAccount } from '../model/providers';

export function ZarvikWalletBDOLinkAccount() {
  const { provider, accountNumber, mobile } = useParams<'ZarvikWalletBDOLinkAccount'>();
  return <LinkCode at={BDO} account={{ provider, digits: accountNumber, ownMobile: mobile }} />;
}

export function ZarvikWalletGcashLinkAccount() {
  const { provider, mobile } = useParams<'ZarvikWalletGcashLinkAccount'>();
  return <LinkCode at={GCASH} account={{ provider, digits: mobile, ownMobile: '' }} />;
}

const UNDER_THE_BOXES: Record<string, string | undefined> = {
  'Invalid verification code.': 'Invalid verification code.',
  'Verification code already expired.': 'OTP already expired.',
};

/** The screen before has already asked for the first code. */
function LinkCode({ at, account }: { at: LinkedProvider; account: OutsideAccount }) {
  const navigation = useAppNavigation();
  const entry = useCodeEntry();
  const tell = useErrorAlert();
  const mobileNumber = at.codeMobile(account);
  useYellowHeader();

  const [resend, isResending] = useTask(at.askCode, {
    onCompleted() {
      entry.setErrorMessage('');
      entry.countSent();
    },
    onError(error) {
      const [refusal] = error.graphQLErrors;
      if (!refusal || !coded('OTPMAXREQUEST')(refusal)) return tell(error);
      entry.setCode('');
      entry.setErrorMessage(refusal.message);
    },
  });

  const [link, isLinking] = useTask(at.link, {
    onCompleted: () => openAfresh(navigation, at.home, { provider: account.provider, successLink: true }),
    onError(error) {
      const words = UNDER_THE_BOXES[error.graphQLErrors[0]?.message ?? ''];
      if (words) entry.setErrorMessage(words);
      else tell(error);
    },
  });

  return (
    <FlagSecureScreen>
      <CodePage
        entry={entry}
        title="Enter OTP code sent to"
        mobileNumber={mobileNumber}
        onResend={() => resend(mobileNumber)}
        onConfirm={(code) => link(account, code)}
        busy={isLinking || isResending}
      />
    </FlagSecureScreen>
  );
}
