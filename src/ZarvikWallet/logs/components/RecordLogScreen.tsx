import { memo, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Divider } from '@/common/kit/Divider';
import { Text } from '@/common/kit/Text';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { Separator } from '@/common/presets/wallet/status';
import { LogDetails, TransactionModal } from '@/common/presets/wallet/TransactionDetails';
import { DayHeading } from '@/common/presets/wallet/TransactionLog';
import { COLOR, FONT_SIZE } from '@/common/theme/standard';
import { getHeaderDateTitle } from '@/common/wallet/format';
import { useAppSelector } from '@/store';
import { fullName } from '@/utils/fullName';
import type { LogNode, RecordLogProfile } from '../model/logProfiles';
import type { LogRow } from '../model/logRows';
import { WalletLogScreen } from './WalletLogScreen';

/** The screen of a log with standard rows. */
export function RecordLogScreen<Node extends LogNode>({ profile }: { profile: RecordLogProfile<Node> }) {
  const { person, mobileNumber } = useAppSelector((state) => state.zarvikWallet);
  const name = fullName(person);
  const describe = useMemo(
    () => (node: LogNode) => profile.describe(node as Node, { name, mobileNumber: mobileNumber ?? '' }),
    [profile, name, mobileNumber],
  );
  return (
    <WalletLogScreen
      profile={profile}
      renderRow={({ node }, index, data) => (
        <LogRowWithHeadings
          node={node}
          describe={describe}
          dividerHeight={profile.dividerHeight ?? 1}
          {...getHeaderDateTitle({ refDate: node.createdAt, data, index })}
        />
      )}
    />
  );
}

interface LogRowWithHeadingsProps {
  node: LogNode;
  describe: (node: LogNode) => LogRow;
  dividerHeight: number;
  upperText: string;
  lowerText: string;
}

/** A row with the day headings around it. With `memo`, earlier rows don't render again when another page loads. */
const LogRowWithHeadings = memo(function LogRowWithHeadings({
  node,
  describe,
  dividerHeight,
  upperText,
  lowerText,
}: LogRowWithHeadingsProps) {
  return (
    <>
      <View style={styles.inset}>
        <DayHeading day={upperText} />
        <LogItem {...describe(node)} />
        <Divider size={dividerHeight} />
      </View>
      {lowerText ? (
        <>
          <Separator />
          <View style={styles.inset}>
            <DayHeading day={lowerText} />
          </View>
        </>
      ) : null}
    </>
  );
});

function LogItem({ reference, status, amount, date, details }: LogRow) {
  // Undefined until the first press. Until then, the row renders no dialog, which keeps long lists fast.
  const [isOpen, setOpen] = useState<boolean>();
  return (
    <>
      <ThrottledOpacity onPress={() => setOpen(true)} style={styles.row}>
        <View style={styles.line}>
          <Text style={styles.reference}>{reference}</Text>
          <View style={styles.amountAndDate}>
            <Text style={styles.amount}>{amount}</Text>
            {status ? null : <Text style={styles.smallText}>{date}</Text>}
          </View>
        </View>
        {/* On the line above, the date would take so much space that the reference wraps on narrow phones. */}
        {status ? (
          <View style={styles.line}>
            <Text style={styles.smallText}>{status}</Text>
            <Text style={styles.smallText}>{date}</Text>
          </View>
        ) : null}
      </ThrottledOpacity>
      {isOpen !== undefined && (
        <TransactionModal visible={isOpen} setVisible={setOpen}>
          <LogDetails {...details} />
        </TransactionModal>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  inset: { paddingHorizontal: 16 },
  row: { minHeight: 64, justifyContent: 'center', gap: 2, paddingVertical: 10 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  amountAndDate: { alignItems: 'flex-end', gap: 2 },
  reference: { flex: 1, lineHeight: 18 },
  amount: { lineHeight: 18, color: COLOR.ORANGE },
  smallText: { fontSize: FONT_SIZE.S, lineHeight: 15, color: COLOR.GRAY },
});
