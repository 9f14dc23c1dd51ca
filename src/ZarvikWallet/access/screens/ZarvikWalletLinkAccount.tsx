import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { useAlert } from '@/common/overlay/AlertProvider';
import { useYellowHeader } from '@/common/presets/wallet/useWalletHeader';
import { coded } from '@/common/wallet/errorCases';
import { ZARVIK_WALLET_ENTEPRISE_GRAPHQL_CLIENT } from '@/graphql/clients';
import { GET_LINK_ACCOUNT_OTP, VERIFY_LINK_ACCOUNT_OTP } from '@/graphql/enterprise/linkAccount';
import { onErrorAlert } from '@/graphql/errorHandlers';
import type { RequestError } from '@/graphql/requestError';
import { useRequest } from '@/graphql/useRequest';
import { PATCH_LINK_ZARWA_ACCOUNT } from '@/graphql/wallet/mainService';
import { CodePage, useCodeEntry } from '../components/CodePage';
import { LinkAccountSuccessModal } from '../components/LinkAccountSuccessModal';

const sending = { client: ZARVIK_WALLET_ENTEPRISE_GRAPHQL_CLIENT, policy: 'no-cache' } as const;

/** Ties a wallet that exists to the signed-in person, once they have shown that its number is theirs. */
export function ZarvikWalletLinkAccount() {
  const navigation = useAppNavigation();
  const { id, mobileNumber, person } = useParams<'ZarvikWalletLinkAccount'>().zarwaAccount;
  const alert = useAlert();
  const entry = useCodeEntry();
  useYellowHeader();

  const onError = (error: RequestError) => onErrorAlert({ alert, error, navigation });
  const [sendCode] = useRequest(GET_LINK_ACCOUNT_OTP, {
    ...sending,
    onCompleted: entry.countSent,
    onError: (error) => {
      const [refusal] = error.graphQLErrors;
      if (!refusal || !coded('OTPMAXREQUEST')(refusal)) return onError(error);
      entry.setCode('');
      entry.setErrorMessage(refusal.message);
    },
  });
  const [link, linking] = useRequest(PATCH_LINK_ZARWA_ACCOUNT, { onError });
  const [verify, check] = useRequest(VERIFY_LINK_ACCOUNT_OTP, {
    ...sending,
    onCompleted: () => {
      const { firstName, middleName, lastName, emailAddress, birthdate, selfieImage, gender, accountType } = person;
      const holder = { firstName, middleName, lastName, mobileNumber, emailAddress, birthdate, selfieImage, gender };
      return link({ input: { zarwaAccountId: id, linkLimit: accountType.linkLimit, ...holder } });
    },
    onError,
  });

  return (
    <>
      <CodePage
        entry={entry}
        title="Enter OTP code sent to"
        mobileNumber={mobileNumber}
        onResend={() => sendCode({ input: { mobileNumber } })}
        onConfirm={(OTPCode) => verify({ input: { OTPCode, mobileNumber } })}
        busy={check.loading || linking.loading}
      />
      <LinkAccountSuccessModal visible={Boolean(linking.data)} />
    </>
  );
}
