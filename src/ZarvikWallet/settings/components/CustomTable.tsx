import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { type PaymentChart, rangeCells } from '../model/paymentChart';

/** The titles of the columns, with their width in percent. */
const COLUMNS = [
  ['Partner', 25],
  ['Payment Range', 30],
  ['OTC Fee', 14],
  ['Online Bank Fee', 14],
  ['Payment through mobile', 17],
] as const;
/** The index of the first column with fees. */
const FIRST_FEE_COLUMN = 2;

export function CustomTable({ data }: { data: readonly PaymentChart[] }) {
  return data
    .filter(({ paymentChart }) => paymentChart?.length)
    .map(({ id, description, paymentChart }) => (
      <View key={id} style={styles.service}>
        <Text accessibilityRole="header" style={styles.heading}>
          {description}
        </Text>
        <View style={[styles.row, styles.header]}>
          {COLUMNS.map(([title, width], column) => (
            <Text
              key={title}
              style={[column < FIRST_FEE_COLUMN ? styles.cell : styles.fee, styles.title, { width: `${width}%` }]}
            >
              {title}
            </Text>
          ))}
        </View>
        {paymentChart.map((partner, index) => (
          <PartnerRow key={partner.id} partner={partner} isTinted={index % 2 === 0} />
        ))}
      </View>
    ));
}

function PartnerRow({ partner, isTinted }: { partner: PaymentChart['paymentChart'][number]; isTinted: boolean }) {
  const [[, nameWidth], ...rangeColumns] = COLUMNS;
  return (
    <View style={[styles.row, styles.partner, isTinted && styles.tinted]}>
      <Text style={[styles.cell, { width: `${nameWidth}%` }]}>{partner.partnerName}</Text>
      <View style={styles.ranges}>
        {partner.paymentChartRanges.map((range) => {
          const cells = rangeCells(range, partner.partnerType.name);
          return (
            <View key={range.id} style={styles.row}>
              {rangeColumns.map(([title, flex], column) => (
                <View key={title} style={{ flex }}>
                  <Text style={column + 1 < FIRST_FEE_COLUMN ? styles.cell : styles.fee}>{cells[column]}</Text>
                </View>
              ))}
            </View>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  service: { marginTop: 20 },
  heading: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.L, marginBottom: 10 },
  row: { flexDirection: 'row' },
  header: {
    alignItems: 'center',
    paddingVertical: 8,
    backgroundColor: COLOR.ORANGE,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  title: { fontFamily: FONT.SEMI_BOLD, fontSize: FONT_SIZE.XS, color: COLOR.WHITE },
  partner: { paddingVertical: 10 },
  tinted: { backgroundColor: '#FFF4EB' },
  ranges: { flex: 1, gap: 8 },
  cell: { fontSize: 10, paddingLeft: 5 },
  // Fees wrap. To fit on one line of their narrow column, they would have to be too small to read.
  fee: { fontSize: 10, textAlign: 'center' },
});
