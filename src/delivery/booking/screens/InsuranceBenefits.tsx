import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { Wordmark } from '@/common/kit/Wordmark';
import { useAppNavigation } from '@/common/navigation/hooks';
import { useHardwareBack } from '@/common/navigation/useHardwareBack';
import { useClassicHeader } from '@/common/presets/classic/useClassicHeader';
import { COLOR, FONT, FONT_SIZE, SIZE } from '@/common/theme/standard';
import { SUPER_APP_THEME } from '@/common/theme/superApp';
import { Link, Notice, Page } from '@/delivery/components/Page';
import { SUPPORT_CHAT, SUPPORT_EMAIL, SUPPORT_MESSENGER } from '@/environment';
import { openUrl } from '@/platform/links';
import { formatHotline } from '@/utils/support';

const POLICIES = [
  ['Policy no. 1 (₱5.00, tax included)', 'Up to ₱10,000.00'],
  ['Policy no. 2 (₱8.50, tax included)', 'Up to ₱35,000.00'],
  ['Policy no. 3 (₱11.00, tax included)', 'Up to ₱50,000.00'],
  ['Policy no. 4 (₱18.00, tax included)', 'Up to ₱80,000.00'],
];

/** The terms of package protection. */
export function InsuranceBenefits() {
  const navigation = useAppNavigation();
  useClassicHeader('Terms & Conditions');
  useHardwareBack(() => navigation.pop());
  return (
    <Page>
      <ScrollView>
        <Notice>
          <Text style={styles.banner}>
            The shipment insurance is a group policy underwritten by an outside insurer.
          </Text>
        </Notice>
        <View style={styles.items}>
          <Coverage />
          <PremiumTable />
          <Claims />
        </View>
      </ScrollView>
    </Page>
  );
}

function Coverage() {
  return (
    <>
      <Clause marker="1">
        Only parcels whose booking has the protection box ticked are covered. The box is ticked by default. The insurer,
        not zarvik, is liable for the insurance.
      </Clause>
      <Clause marker="2">
        Protection applies to deliveries paid in cash and to those paid with <Wordmark />.
      </Clause>
      <Clause marker="3">Cover starts when the rider picks up the parcel.</Clause>
      <Clause marker="4">It covers damage to the parcel and its loss, from pick-up until it is delivered.</Clause>
      <Clause
        marker="5"
        subclauses={[
          'perishable goods and food;',
          'cash, cheques, vouchers and other things that stand for money;',
          'jewellery, precious stones, antiques and works of art;',
          'live animals and plants;',
          'weapons, explosives and flammable or poisonous goods;',
          'anything that the law does not allow to be carried.',
        ]}
      >
        These goods are not covered:
      </Clause>
      <Clause marker="6">
        If the insurer’s policy sets a deductible for your kind of item, it is taken from the approved amount. You are
        told of it with the decision.
      </Clause>
      <Clause marker="7">The premium depends on the value that you declare:</Clause>
    </>
  );
}

function PremiumTable() {
  return (
    <View style={styles.table}>
      <View style={[styles.row, styles.tableHeader]}>
        <Text style={[styles.cell, styles.headerCell]}>Customer Net Premium & Insurance Coverage</Text>
        <Text style={[styles.cell, styles.headerCell]}>Declared Value/Policy Limit</Text>
      </View>
      {POLICIES.map(([premium, limit], index) => (
        <View key={premium} style={[styles.row, index % 2 === 0 && styles.tinted]}>
          <Text style={styles.cell}>{premium}</Text>
          <Text style={styles.cell}>{limit}</Text>
        </View>
      ))}
    </View>
  );
}

function Claims() {
  return (
    <>
      <Clause
        marker="8"
        subclauses={[
          'A parcel declared at ₱2,000.00 falls under policy no. 1, and you can claim up to ₱2,000.00.',
          'A parcel declared at ₱20,000.00 falls under policy no. 2, and you can claim up to ₱20,000.00.',
        ]}
      >
        The declared value follows the policy that you chose, and you cannot claim more than you declared.{' '}
        <Text style={styles.bold}>Keep the receipt or invoice: it proves what the parcel is worth.</Text>
      </Clause>
      <Clause
        marker="9"
        subclauses={[
          'Open the delivery and press “File a Ticket”.',
          'Fill in the claim form and send it.',
          'Add further photos or documents if the insurer asks for them.',
          'Allow up to 7 working days for the decision.',
        ]}
      >
        If your parcel was damaged or lost, or you dispute its condition, file a claim:
      </Clause>
      <Clause marker="10">
        Claims must be filed within <Text style={styles.bold}>24 hours</Text> of the delivery.
      </Clause>
      <Clause marker="11">An approved claim is reimbursed within 5 working days.</Clause>
      <Clause marker="12">
        It is paid to your <Wordmark /> account. We tell you how your claim is going by e-mail or push notification.
      </Clause>
      <Clause
        marker="13"
        subclauses={[
          <Contact key="mail" name="E-mail" text={SUPPORT_EMAIL} url={`mailto:${SUPPORT_EMAIL}`} />,
          `Trunk line: ${formatHotline()}`,
          <Contact key="messenger" name="Messenger" url={SUPPORT_MESSENGER} />,
          <Contact key="chat" name="Live chat" url={SUPPORT_CHAT} />,
        ]}
      >
        For questions, you can reach us here:
      </Clause>
    </>
  );
}

interface ClauseProps {
  /** The number or letter of the clause. */
  marker: string;
  subclauses?: ReactNode[];
  children: ReactNode;
}

function Clause({ marker, subclauses = [], children }: ClauseProps) {
  return (
    <View style={styles.item}>
      <Text style={styles.marker}>{marker}.</Text>
      <View style={styles.body}>
        <Text style={styles.text}>{children}</Text>
        {subclauses.map((line, index) => (
          <Clause key={index} marker={String.fromCharCode(97 + index)}>
            {line}
          </Clause>
        ))}
      </View>
    </View>
  );
}

function Contact({ name, url, text = url }: { name: string; url: string; text?: string }) {
  async function openLink() {
    if (!(await openUrl(url))) console.log('An error occurred', url);
  }
  return (
    <Text>
      {name}:{' '}
      <Link onPress={openLink} style={styles.link}>
        {text}
      </Link>
    </Text>
  );
}

const styles = StyleSheet.create({
  banner: { paddingVertical: 12, fontSize: 12, lineHeight: 17, color: COLOR.ORANGE },
  items: { padding: SIZE.MARGIN, gap: 14 },
  item: { flexDirection: 'row' },
  marker: { width: 24, lineHeight: 19 },
  body: { flex: 1, gap: 6 },
  text: { lineHeight: 19, textAlign: 'justify' },
  bold: { fontFamily: FONT.BOLD },
  link: { color: COLOR.YELLOW },
  table: { borderRadius: 8, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10 },
  tableHeader: { backgroundColor: COLOR.ORANGE },
  tinted: { backgroundColor: SUPER_APP_THEME.COLOR.TRANSPARENT_ORANGE },
  cell: { flex: 1, fontSize: FONT_SIZE.S },
  headerCell: { fontFamily: FONT.BOLD, color: COLOR.WHITE },
});
