import { Image, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { DetailRow } from '@/common/presets/billsload/DetailRow';
import { Separator } from '@/common/presets/billsload/kit';
import { ReceiptSeparator } from '@/common/presets/billsload/ReceiptSeparator';
import { RemotePicture } from '@/common/presets/billsload/RemotePicture';
import { GoogleAdsLargeBanner } from '@/common/presets/classic/ads';
import { SUPER_APP_THEME } from '@/common/theme/superApp';
import { manilaDateTime } from '@/common/wallet/manilaTime';
import type { BillsTransaction } from '@/graphql/billsload/transactions';
import { pesoText, toCentavos } from '@/utils/amounts';
import { entryRows } from '../model/billRows';
import type { BillsPaymentData } from '../model/entry';

const { COLOR, FONT_FAMILY, FONT_SIZE, SHADOW } = SUPER_APP_THEME;

interface ReceiptCardProps {
  receipt: BillsTransaction;
  paymentData: BillsPaymentData;
  /** Drawn for a saved picture, on which a shadow would turn into a grey frame. */
  isForPicture: boolean;
}

export function ReceiptCard({ receipt, paymentData, isForPicture }: ReceiptCardProps) {
  const { billerDetails, destinationNumber, destinationIdentifier } = receipt;
  const paid = { ...paymentData, firstField: destinationNumber, secondField: destinationIdentifier ?? '' };
  const rows = [
    ...entryRows(paid),
    ['Zarvikwallet Account Number', receipt.senderMobileNumber],
    ['Email Address', paymentData.emailAddress],
    ['Payment Amount', pesoText(toCentavos(receipt.amount))],
    ['Convenience Fee', pesoText(toCentavos(receipt.providerServiceFee))],
    ['Zarvik Service Fee', pesoText(toCentavos(receipt.systemServiceFee))],
    ['Total', pesoText(toCentavos(receipt.amount) + toCentavos(receipt.convenienceFee))],
  ] as const;
  return (
    <View style={[styles.card, isForPicture ? styles.framed : SHADOW]}>
      <View style={styles.biller}>
        <RemotePicture uri={billerDetails?.logo} style={styles.logo} />
        <Text accessibilityRole="header" style={styles.name}>
          {billerDetails?.descriptions}
        </Text>
      </View>
      <Separator />
      <View style={styles.rows}>
        <DetailRow label="Service Reference Number" value={receipt.referenceNumber} valueStyle={styles.reference} />
        <DetailRow label="Transaction Date" value={manilaDateTime(receipt.createdAt)} />
        {rows.map(([label, value]) => (
          <DetailRow key={label} label={label} value={value} />
        ))}
      </View>
      <GoogleAdsLargeBanner adsPlacement="BILLS_RECEIPT" />
      <ReceiptSeparator />
      <View style={styles.note}>
        <Text style={styles.noteText}>A copy of this receipt will be delivered on the email provided.</Text>
        <Image
          source={require('../assets/images/onboarding/onboarding-zarvikbills.png')}
          style={styles.wordmark}
          resizeMode="contain"
          alt="zarvikbills"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: COLOR.WHITE, borderRadius: 12 },
  framed: { borderWidth: 1, borderColor: COLOR.MEDIUM_DARK },
  biller: { alignItems: 'center', gap: 8, padding: 16 },
  logo: { width: 60, height: 60 },
  name: { fontFamily: FONT_FAMILY.BOLD, fontSize: FONT_SIZE.L, textAlign: 'center' },
  rows: { padding: 16, gap: 14 },
  reference: { fontFamily: FONT_FAMILY.BOLD, color: COLOR.ORANGE },
  note: { alignItems: 'center', gap: 12, paddingHorizontal: 24, paddingTop: 4, paddingBottom: 20 },
  noteText: { fontSize: 12, lineHeight: 17, textAlign: 'center' },
  wordmark: { width: 120, height: 30 },
});
