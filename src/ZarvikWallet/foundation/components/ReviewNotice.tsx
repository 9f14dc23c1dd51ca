import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';

const PESONET_TIMES = [
  'Same banking day transfer if made between 8:00AM - 3:00 PM (funds to be credited by 11:00 PM)',
  'Next banking day transfer if made 3:01 PM onwards ( funds to be credited by 11:00 PM)',
  'Banking days are from Monday to Friday excluding holidays. Please take note that transactions during weekends can be credited by Tuesday due to batch processing.',
];

/** Asks the user to check the details. For a bank transfer, it also says when the money arrives. */
export function ReviewNotice({ event, fundTransferType }: { event: string; fundTransferType?: string }) {
  return (
    <View style={styles.box}>
      <Text accessibilityRole="header" style={styles.heading}>
        Review and Confirm
      </Text>
      <NoticeLine
        marker={<VectorIcon iconSet={ICON_SET.Ionicon} name="information-circle" size={16} color={COLOR.YELLOW} />}
      >
        {fundTransferType || event === 'Send Money' || event === 'merchantPayment'
          ? 'Please ensure that all information is correct and validated before proceeding with this transaction.'
          : 'Please review the accuracy and completenes of the details provided before you confirm'}
      </NoticeLine>
      {event === 'Send Money' && (
        <Text style={[styles.text, styles.bold]}>Transaction cannot be reversed once confirmed and submitted.</Text>
      )}
      {fundTransferType === 'Instapay' && (
        <Text style={styles.text}>
          Based on the bank and amount provided, this transaction will be processed realtime via
          <Text style={styles.bold}> InstaPay</Text>.
        </Text>
      )}
      {fundTransferType && fundTransferType !== 'Instapay' ? <PesonetTimes /> : null}
    </View>
  );
}

function PesonetTimes() {
  const [isExpanded, setExpanded] = useState(false);
  return (
    <>
      <Text style={styles.text}>
        Based on the bank and amount provided, this transaction will be processed via
        <Text style={styles.bold}> PESONet</Text>.
      </Text>
      {isExpanded &&
        PESONET_TIMES.map((line) => (
          <NoticeLine key={line} marker={<Text style={styles.text}>-</Text>}>
            {line}
          </NoticeLine>
        ))}
      <Pressable
        onPress={() => setExpanded(!isExpanded)}
        accessibilityRole="button"
        aria-expanded={isExpanded}
        hitSlop={12}
        style={styles.more}
      >
        <Text style={styles.link}>{isExpanded ? 'Read Less ' : 'Read more '}</Text>
        <VectorIcon
          iconSet={ICON_SET.FontAwesome5}
          name={isExpanded ? 'chevron-up' : 'chevron-down'}
          size={11}
          color={COLOR.YELLOW}
        />
      </Pressable>
    </>
  );
}

function NoticeLine({ marker, children }: { marker: ReactNode; children: string }) {
  return (
    <View style={styles.line}>
      {marker}
      <Text style={[styles.text, styles.fill]}>{children}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 8, padding: 16, backgroundColor: '#FFF2D5' },
  heading: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.L },
  line: { flexDirection: 'row', gap: 6 },
  fill: { flex: 1 },
  text: { fontSize: 12, lineHeight: 17 },
  bold: { fontFamily: FONT.BOLD },
  more: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 2 },
  link: { fontFamily: FONT.BOLD, fontSize: 12, color: COLOR.YELLOW },
});
