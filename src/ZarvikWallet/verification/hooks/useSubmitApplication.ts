import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { useAppNavigation } from '@/common/navigation/hooks';
import { useAlert } from '@/common/overlay/AlertProvider';
import { usePrompt } from '@/common/overlay/PromptProvider';
import { ZARVIK_WALLET_ENTEPRISE_GRAPHQL_CLIENT } from '@/graphql/clients';
import { POST_KYC_REGISTER } from '@/graphql/enterprise/verification';
import { onErrorAlert } from '@/graphql/errorHandlers';
import { useRequest } from '@/graphql/useRequest';
import { clearCaches } from '@/platform/files';
import { getItem } from '@/platform/storage';
import { type Application, registrationInput } from '../model/application';

/** What the wallet says of an application with this status. */
const STATES: Record<string, string> = { 1: 'unverified', 2: 'pendingKYC' };

/** Removes the photos of faces and IDs from the phone. Nobody waits for it. */
export function discardPictures() {
  clearCaches().catch(() => {});
}

export function useSubmitApplication() {
  const navigation = useAppNavigation();
  const prompt = usePrompt();
  const alert = useAlert();

  const [register, { loading }] = useRequest(POST_KYC_REGISTER, {
    client: ZARVIK_WALLET_ENTEPRISE_GRAPHQL_CLIENT,
    policy: 'no-cache',
    onCompleted: ({ postKycRegister }) => {
      const component = STATES[postKycRegister.status];
      if (!component) return;
      prompt({
        type: 'success',
        title: 'Application Submitted',
        message:
          'Kindly wait for the notification as our representative assesses your application. Thank you for choosing zarvikwallet!',
        event: 'ZARVIKBILLSLOAD',
        onPress: () => {
          discardPictures();
          navigation.pop(2);
          navigation.navigate('ZarvikWalletRestricted', { component });
        },
      });
    },
    onError: (error) => {
      const { code, title } = (error.graphQLErrors[0]?.payload ?? {}) as { code?: string; title?: string };
      if (code !== 'EXISTING_ACCOUNT') return onErrorAlert({ alert, error, title });
      prompt({
        type: 'error',
        title: 'Existing Account Detected',
        message:
          'You already haved an existing account. Having trouble accessing your account? Please contact our Customer Support Team.',
        event: 'ZARVIKBILLSLOAD',
        onPress: () => navigation.pop(2),
      });
    },
  });

  const submit = useOneAtATime(async (application: Application) => {
    await register({ input: registrationInput(application, await getItem('accessToken')) });
  });
  return { submit, loading };
}
