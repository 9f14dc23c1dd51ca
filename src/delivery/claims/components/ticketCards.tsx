import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { StatusView } from '@/common/kit/StatusView';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { COLOR, FONT, SIZE } from '@/common/theme/standard';
import { SUPER_APP_THEME } from '@/common/theme/superApp';
import { ThinDivider } from '@/delivery/components/Card';
import { Icon } from '@/delivery/components/Icon';
import { Link, Notice } from '@/delivery/components/Page';
import type { InsurancePolicy } from '@/graphql/gateway/insurance';
import { amountText, type ClaimStatus, picturesOf, statusOf, ticketDate } from '../model/tickets';
import { ClaimDetails, Particulars, Section, Thumbnail, Thumbnails } from './claimSections';

const ICONS: Record<ClaimStatus['label'], ImageSourcePropType> = {
  Approved: require('../assets/Approved.png'),
  Settled: require('../assets/Settled.png'),
  Pending: require('../assets/Pending.png'),
  Declined: require('../assets/Declined.png'),
  Incomplete: require('../assets/Incomplete.png'),
};

interface TicketProps {
  item: InsurancePolicy;
}

export function NoTicket() {
  return (
    <StatusView
      picture={require('../assets/NoTickets.png')}
      pictureSize={250}
      title="No Tickets"
      message="You have not filed insurance claim yet."
      style={styles.noTickets}
    />
  );
}

export function InsuranceCard({ item }: TicketProps) {
  const navigation = useAppNavigation();
  const { policyIgloo, policyClaimIgloo, policyTimestamp } = item;
  return (
    <ThrottledOpacity onPress={() => navigation.push('TicketDetails', { item })} style={styles.card}>
      <View style={styles.cardHeader}>
        <Image source={require('../assets/DeliveryService.png')} style={styles.service} aria-hidden />
        <StatusBadge item={item} />
      </View>
      <View style={styles.rows}>
        <DeliveryId item={item} />
        <ThinDivider />
        <DateRow label="Booking Date:" time={policyIgloo?.itemOrderedAt} />
        <DateRow label="Date Claim Filed:" time={policyTimestamp?.claimedAt} />
        {policyTimestamp?.approvedAt ? <DateRow label="Date Approved:" time={policyTimestamp.approvedAt} /> : null}
        <ThinDivider />
        <View style={styles.itemValue}>
          <Text style={styles.value}>Item Value:</Text>
          <Text style={styles.value}>{amountText(policyClaimIgloo?.claimAmount)}</Text>
        </View>
      </View>
    </ThrottledOpacity>
  );
}

export function TicketDetailsCard({ item }: TicketProps) {
  const navigation = useAppNavigation();
  const claim = item.policyClaimIgloo;
  const status = statusOf(item);
  const pictures = picturesOf(item);
  return (
    <>
      <View style={[styles.cardHeader, styles.ticketHeader]}>
        <DeliveryId item={item} />
        <StatusBadge item={item} />
      </View>
      <Notice>
        <Text style={styles.advice}>
          {status?.advice}{' '}
          {status?.label === 'Approved' && (
            <Link style={styles.value} onPress={() => navigation.navigate('ZarvikWalletLoginPage')}>
              create an account.
            </Link>
          )}
        </Text>
      </Notice>
      <View style={styles.details}>
        <Particulars
          holder={item.policyIgloo?.holderName}
          sender={claim?.senderAddress}
          recipient={claim?.recipientAddress}
          contact={claim?.contactNumber}
          email={claim?.email}
        />
        <ClaimDetails
          reason={claim?.claimReason}
          item={claim?.itemDescription}
          damage={claim?.damageDescription}
          claimed={amountText(claim?.claimAmount)}
          approved={amountText(claim?.approvedReimburseAmount)}
        />
        <Section title="Gallery">
          <Thumbnails>
            {(pictures.length > 0 ? pictures : ['', '']).map((uri, index) => (
              <Thumbnail key={index} uri={uri} />
            ))}
          </Thumbnails>
        </Section>
      </View>
    </>
  );
}

function DeliveryId({ item }: TicketProps) {
  return (
    <Text style={styles.deliveryId}>
      Delivery ID <Text style={styles.deliveryNumber}>{item.policyExternalId?.deliveryRefNum}</Text>
    </Text>
  );
}

function StatusBadge({ item }: TicketProps) {
  const status = statusOf(item);
  if (!status) return null;
  return (
    <View style={styles.iconRow}>
      <Image source={ICONS[status.label]} style={styles.icon} aria-hidden />
      <Text style={[styles.value, { color: status.color }]}>{status.label}</Text>
    </View>
  );
}

function DateRow({ label, time }: { label: string; time?: string | null }) {
  return (
    <View style={styles.iconRow}>
      <Icon name="calendar-alt" size={12} color={COLOR.YELLOW} />
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.date}>{ticketDate(time)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  noTickets: { justifyContent: 'flex-start', paddingTop: 100 },
  card: { borderWidth: 1, borderColor: '#EEEEF2', borderRadius: 12, overflow: 'hidden' },
  cardHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 4,
    backgroundColor: SUPER_APP_THEME.COLOR.LIGHT_YELLOW,
  },
  ticketHeader: { paddingHorizontal: SIZE.MARGIN, paddingVertical: 14, marginBottom: 1 },
  service: { width: 100, height: 60 },
  rows: { padding: 12, gap: 10 },
  itemValue: { flexDirection: 'row', justifyContent: 'space-between' },
  iconRow: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  icon: { width: 18, height: 18 },
  deliveryId: { flexShrink: 1 },
  deliveryNumber: { fontFamily: FONT.SEMI_BOLD, color: COLOR.YELLOW },
  label: { fontSize: 12, color: COLOR.DARK },
  date: { flex: 1, fontSize: 12, textAlign: 'right' },
  value: { fontFamily: FONT.BOLD, color: COLOR.ORANGE },
  advice: { minHeight: 41, paddingVertical: 12, fontSize: 12, lineHeight: 17, color: COLOR.ORANGE },
  details: { padding: SIZE.MARGIN, gap: 24 },
});
