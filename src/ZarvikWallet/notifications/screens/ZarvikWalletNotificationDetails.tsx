import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { LoadingIndicator } from '@/common/kit/LoadingIndicator';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { useParams } from '@/common/navigation/hooks';
import { PolicyNote } from '@/common/presets/wallet/PolicyNote';
import { SomethingWentWrong } from '@/common/presets/wallet/status';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { pendingCashOutNote, pesonetPolicy } from '@/common/wallet/format';
import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { useQuery } from '@/graphql/useRequest';
import { GET_TRANSACTION_DETAILS } from '@/graphql/wallet/transactions';
import { CheckIdleState } from '@/ZarvikWallet/foundation/components/CheckIdleState';

/** The transaction that a push notification was about. */
export function ZarvikWalletNotificationDetails() {
  const { notificationDetails } = useParams<'ZarvikWalletNotificationDetails'>();
  const { data, error, refetch } = useQuery(GET_TRANSACTION_DETAILS, {
    client: ZARVIK_WALLET_GRAPHQL_CLIENT,
    variables: { input: { id: notificationDetails.transactionId } },
    refetchOnFocus: true,
  });
  useWalletHeader({ title: 'Transaction Details' });

  if (!data && error) return <SomethingWentWrong error={error} onRefetch={refetch} />;
  if (!data) return <LoadingIndicator isLoading isFlex />;

  const { name, phrase, transactionType, displayInfo } = data.getTransactionDetails;
  const { 'Service Reference Number': reference, Status, ...details } = displayInfo ?? {};
  const status = Status === 'Success' || Status === 'Failed' ? Status : 'Pending';
  const pendingType = status === 'Pending' && transactionType.key;
  return (
    <CheckIdleState>
      <ScrollView style={styles.page}>
        <View style={styles.header}>
          <Text style={[styles.fill, styles.bold]}>
            {reference ? (
              <>
                Service Reference Number <Text style={styles.reference}>{reference}</Text>
              </>
            ) : null}
          </Text>
          <StatusLabel status={status} />
        </View>
        <View style={styles.body}>
          {pendingType === 'CASH_OUT' && <PolicyNote {...pendingCashOutNote('')} />}
          {pendingType === 'pesoNet' && <PolicyNote note1={pesonetPolicy} />}
          <View style={styles.summary}>
            <Text style={styles.name}>{name}</Text>
            <Text>{phrase}</Text>
          </View>
          {Object.entries(details)
            .filter(([label, value]) => label || value)
            .map(([label, value]) => (
              <View key={label} style={styles.row}>
                <Text style={styles.label}>{label}</Text>
                <Text style={styles.value}>{` ${value ?? ''}`}</Text>
              </View>
            ))}
        </View>
      </ScrollView>
    </CheckIdleState>
  );
}

const STATUS_COLORS = { Success: '#F6841F', Failed: '#ED3A19', Pending: COLOR.YELLOW };

function StatusLabel({ status }: { status: keyof typeof STATUS_COLORS }) {
  const color = STATUS_COLORS[status];
  return (
    <View style={styles.status}>
      {status === 'Success' ? (
        <Image source={require('@/assets/bills/icons/paper-airplane-icon.png')} style={styles.icon} aria-hidden />
      ) : (
        <VectorIcon
          iconSet={ICON_SET.Ionicon}
          name={status === 'Failed' ? 'close-circle-outline' : 'remove-circle-outline'}
          size={15}
          color={color}
        />
      )}
      <Text style={[styles.bold, { color }]}>{status}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLOR.WHITE },
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, backgroundColor: '#FFFCF4' },
  fill: { flex: 1, lineHeight: 19 },
  bold: { fontFamily: FONT.BOLD },
  reference: { color: COLOR.YELLOW },
  status: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  icon: { width: 15, height: 15 },
  body: { gap: 14, padding: 16 },
  summary: { gap: 4, paddingBottom: 14, borderBottomWidth: 1, borderBottomColor: COLOR.LIGHT },
  name: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.L },
  row: { flexDirection: 'row' },
  label: { width: '50%', color: COLOR.DARK },
  value: { width: '50%', textAlign: 'right' },
});
