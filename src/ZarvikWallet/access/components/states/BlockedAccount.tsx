import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { Layer } from '@/common/kit/Layer';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { SomethingWentWrong } from '@/common/presets/classic/SomethingWentWrong';
import { YellowButton } from '@/common/presets/superapp/buttons';
import { COLOR } from '@/common/theme/standard';
import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { useQuery } from '@/graphql/useRequest';
import { GET_ACCOUNT_RECOVERY } from '@/graphql/wallet/recovery';
import type { WalletAccount } from '@/store/zarvikWallet';
import { withoutAnswers } from '@/ZarvikWallet/access/model/recovery';
import { HelpCentreDialog } from './HelpCentreDialog';
import { HelpLink } from './HelpLink';
import { NoticePage } from './NoticePage';

/** The `disabledType` of a blocked account that the user can recover with the security questions. */
const RECOVERABLE = 2;

export function BlockedAccount() {
  const navigation = useAppNavigation();
  const { data, showPrompt } = useParams<'ZarvikWalletRestricted'>();
  const account = (data as { account?: WalletAccount } | undefined)?.account;
  const [isHelpOpen, setHelpOpen] = useState(false);
  // Never cached: the response also holds the answers to the questions.
  const recovery = useQuery(GET_ACCOUNT_RECOVERY, { client: ZARVIK_WALLET_GRAPHQL_CLIENT, policy: 'no-cache' });
  const questions = Number(account?.disabledType) === RECOVERABLE ? recovery.data?.getAccountRecovery : undefined;

  // After wrong answers to the security questions, the user returns here and sees the other ways to get help.
  useFocusEffect(
    useCallback(() => {
      if (showPrompt) setHelpOpen(true);
    }, [showPrompt]),
  );

  const okButton = <YellowButton label="OK" onPress={() => navigation.navigate('ZarvikLandingHome')} />;
  if (isHelpOpen && recovery.error) {
    return (
      <NoticePage hasHeader buttons={okButton}>
        <SomethingWentWrong onRefetch={recovery.refetch} />
      </NoticePage>
    );
  }
  return (
    <>
      <NoticePage
        hasHeader
        picture={require('@/assets/zarvikwallet-assets/error.png')}
        pictureSize={120}
        title="Your account is deactivated"
        message="Please contact our Customer Service Representative for support"
        buttons={okButton}
      >
        <HelpLink onPress={() => setHelpOpen(true)} />
      </NoticePage>
      <Layer visible={isHelpOpen && recovery.loading}>
        <ActivityIndicator color={COLOR.YELLOW} />
      </Layer>
      <HelpCentreDialog
        visible={isHelpOpen && !recovery.loading}
        onClose={() => setHelpOpen(false)}
        questions={withoutAnswers(questions ?? [])}
      />
    </>
  );
}
