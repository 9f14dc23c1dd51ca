import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { PagedList } from '@/common/lists/PagedList';
import { usePagedRows } from '@/common/lists/usePagedRows';
import { useAppNavigation } from '@/common/navigation/hooks';
import { HeaderTabs } from '@/common/presets/billsload/HeaderTabs';
import { SomethingWentWrong } from '@/common/presets/classic/SomethingWentWrong';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { NoData, Separator } from '@/common/presets/wallet/status';
import { useOlderWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import type { RequestMoneyRecord } from '@/graphql/wallet/moneyRequests';
import { fullName } from '@/utils/fullName';
import { manilaTime } from '@/utils/manilaTime';
import { CheckIdleState } from '@/ZarvikWallet/foundation/components/CheckIdleState';
import { formatWithCurrency } from '@/ZarvikWallet/foundation/model/receiptRows';
import { fetchPendingRequests } from '@/ZarvikWallet/transfers/model/moneyRequests';

const TABS = [
  { name: 'Request Received', screen: <RequestList isSent={false} /> },
  { name: 'Request Sent', route: 'ZarvikWalletRequestMoneySent', screen: <RequestList isSent /> },
];

export function ZarvikWalletRequestMoneyPending() {
  useOlderWalletHeader();
  return (
    <CheckIdleState>
      <HeaderTabs tabs={TABS} swipeEnabled={false} />
    </CheckIdleState>
  );
}

function RequestList({ isSent }: { isSent: boolean }) {
  const pages = usePagedRows({ fetchPage: () => fetchPendingRequests(isSent), refetchOnFocus: true });
  return (
    <View style={styles.page}>
      <Separator />
      <PagedList
        pages={pages}
        errorView={<SomethingWentWrong onRefetch={pages.reload} />}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <RequestRow request={item} isSent={isSent} />}
        ListEmptyComponent={<NoData />}
      />
    </View>
  );
}

function RequestRow({ request, isSent }: { request: RequestMoneyRecord; isSent: boolean }) {
  const navigation = useAppNavigation();
  const openDetails = () =>
    navigation.navigate('ZarvikWalletRequestMoneyViewDetails', { requestMoney: request, enableCancel: isSent });
  return (
    <ThrottledOpacity onPress={openDetails} style={styles.row}>
      <View style={styles.left}>
        <Text>{`Request No: ${request.referenceNumber}`}</Text>
        <Text style={styles.small}>{isSent ? 'Sent request money to' : 'Receive request money from'}</Text>
        <Text style={styles.name}>{fullName(isSent ? request.sourcePerson : request.destinationPerson)}</Text>
      </View>
      <View style={styles.right}>
        <Text style={styles.amount}>{formatWithCurrency(request.amount)}</Text>
        <Text style={styles.small}>{manilaTime(request.createdAt).format('MMM D, YYYY hh:mm a')}</Text>
        <Text style={styles.detailsHint}>click to see details</Text>
      </View>
    </ThrottledOpacity>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR.WHITE },
  row: { flexDirection: 'row', gap: 8, padding: 16, borderBottomWidth: 1.5, borderBottomColor: COLOR.LIGHT },
  left: { flex: 1, gap: 4 },
  right: { alignItems: 'flex-end', gap: 4 },
  small: { fontSize: FONT_SIZE.S, color: COLOR.DARK },
  name: { fontFamily: FONT.SEMI_BOLD },
  amount: { fontFamily: FONT.BOLD, color: COLOR.ORANGE },
  detailsHint: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.S, lineHeight: 16 },
});
