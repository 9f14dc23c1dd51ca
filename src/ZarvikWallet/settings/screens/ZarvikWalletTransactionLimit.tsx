import { ScrollView, StyleSheet } from 'react-native';
import { LoadingIndicator } from '@/common/kit/LoadingIndicator';
import { SomethingWentWrong } from '@/common/presets/wallet/status';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { COLOR } from '@/common/theme/standard';
import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { useQuery } from '@/graphql/useRequest';
import { GET_ACCOUNT_TYPES } from '@/graphql/wallet/account';
import { CheckIdleState } from '@/ZarvikWallet/foundation/components/CheckIdleState';
import { AccountTypeLimit } from '../components/AccountTypeLimit';

export function ZarvikWalletTransactionLimit() {
  const { data, loading, error, refetch } = useQuery(GET_ACCOUNT_TYPES, { client: ZARVIK_WALLET_GRAPHQL_CLIENT });
  useWalletHeader({ title: 'User Level and Transaction Limit' });

  if (loading) return <LoadingIndicator isLoading isFlex size="small" />;
  if (error) return <SomethingWentWrong error={error} onRefetch={refetch} />;
  return (
    <CheckIdleState>
      <ScrollView style={styles.page} contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        {data?.getAccountTypes.map((item, index) => (
          <AccountTypeLimit key={item.id} item={item} index={index} />
        ))}
      </ScrollView>
    </CheckIdleState>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: COLOR.WHITE }, content: { gap: 24, padding: 16 } });
