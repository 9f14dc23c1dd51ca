import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { FieldFrame, fieldBoxStyle, valueStyle } from '@/common/kit/fields/FieldFrame';
import { Text } from '@/common/kit/Text';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';

export function Heading({ children, accent }: { children: string; accent?: boolean }) {
  return (
    <Text accessibilityRole="header" style={[styles.heading, accent && styles.accent]}>
      {children}
    </Text>
  );
}

export function Hint({ text }: { text: string }) {
  return <Text style={styles.hint}>{text}</Text>;
}

/** A read-only field. */
export function FixedField({ label, prefix, value }: { label: string; prefix?: string; value?: string | null }) {
  return (
    <FieldFrame label={label}>
      <View style={fieldBoxStyle({ readOnly: true })}>
        {prefix ? <Text style={styles.prefix}>{prefix}</Text> : null}
        <Text numberOfLines={1} style={styles.fixedValue}>
          {value}
        </Text>
      </View>
    </FieldFrame>
  );
}

type Value = string | null | undefined;

interface ParticularsProps extends Record<'holder' | 'sender' | 'recipient' | 'contact' | 'email', Value> {
  deliveryId?: string;
}

export function Particulars({ deliveryId, holder, sender, recipient, contact, email }: ParticularsProps) {
  return (
    <Section title="Particulars of Policyholder/Insured Person">
      {deliveryId ? <Row label="Delivery ID" value={deliveryId} /> : null}
      <Row label="Policyholder" value={holder} />
      <Row label="Sender Address " value={sender} />
      <Row label="Recipient Address" value={recipient} />
      <Row label="Contact Number" value={contact} />
      <Row label="Email Address" value={email} />
    </Section>
  );
}

interface ClaimDetailsProps extends Record<'reason' | 'item' | 'damage' | 'claimed', Value> {
  approved?: string;
}

export function ClaimDetails({ reason, item, damage, claimed, approved }: ClaimDetailsProps) {
  return (
    <Section title="Details of Claim">
      <Row label="Reason of Filing a Claim" value={reason} />
      <Row label="Item Description" value={item} />
      <Row label="Description of Damage/Loss" value={damage} />
      <Row label="Amount Claimed" value={claimed} />
      {approved ? <Row label="Amount Approved" value={approved} accent /> : null}
    </Section>
  );
}

export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Heading accent>{title}</Heading>
      {children}
    </View>
  );
}

function Row({ label, value, accent }: { label: string; value: Value; accent?: boolean }) {
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <Text style={[styles.value, accent && styles.approved]}>{value}</Text>
    </View>
  );
}

export function Thumbnails({ children }: { children: ReactNode }) {
  return <View style={styles.thumbnails}>{children}</View>;
}

/** A picture in a dashed frame, or the frame alone. */
export function Thumbnail({ uri, width = 87, children }: { uri?: string; width?: number; children?: ReactNode }) {
  return (
    <View style={[styles.frame, { width }]}>
      {uri ? <Image source={{ uri }} accessibilityLabel="Evidence" resizeMode="cover" style={styles.picture} /> : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.L },
  accent: { color: COLOR.ORANGE, fontSize: 14 },
  hint: { flexShrink: 1, lineHeight: 18, color: COLOR.DARK },
  prefix: { ...valueStyle, paddingRight: 12, borderRightWidth: 1, borderRightColor: COLOR.MEDIUM },
  fixedValue: { ...valueStyle, flex: 1, color: COLOR.DARK },
  section: { gap: 10 },
  row: { flexDirection: 'row', gap: 12 },
  label: { maxWidth: '50%', lineHeight: 18, color: COLOR.DARK },
  value: { flex: 1, lineHeight: 18, textAlign: 'right' },
  approved: { fontFamily: FONT.SEMI_BOLD, color: COLOR.ORANGE },
  thumbnails: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  frame: { height: 87, borderWidth: 1, borderStyle: 'dashed', borderColor: COLOR.ORANGE, borderRadius: 8 },
  picture: { width: '100%', height: '100%', borderRadius: 7 },
});
