import type { ResultOf } from 'gql.tada';
import { Pressable, StyleSheet, View } from 'react-native';
import { useThrottle } from '@/common/hooks/useThrottle';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import { RemotePicture } from '@/common/presets/billsload/RemotePicture';
import { GoogleAdsLargeBanner } from '@/common/presets/classic/ads';
import type { GET_BILL_TYPES } from '@/graphql/billsload/billers';
import { Card } from './Card';

type BillType = ResultOf<typeof GET_BILL_TYPES>['getBillTypes'][number];

/** The service's type for all other billers, which comes last. */
const isOthers = ({ name }: BillType) => name === 'Others';

export function BillerTypeList({ billTypes }: { billTypes: BillType[] }) {
  const navigation = useAppNavigation();
  // All buttons of the card share one throttle, so that two quick presses open only one list.
  const openBillers = useThrottle(
    (billType: { id?: string; name: string }) => navigation.navigate('ZarvikBiller', { billType }),
    2000,
  );
  const sortedBillTypes = [...billTypes.filter((type) => !isOthers(type)), ...billTypes.filter(isOthers)];
  return (
    <Card title="Select Biller Type" onSeeAll={() => openBillers({ name: 'Billers' })}>
      <View style={styles.grid}>
        {sortedBillTypes.map((billType) => (
          <BillTypeButton key={billType.id} billType={billType} onPress={() => openBillers(billType)} />
        ))}
      </View>
      <GoogleAdsLargeBanner adsPlacement="BILLS_LANDING" />
    </Card>
  );
}

function BillTypeButton({ billType, onPress }: { billType: BillType; onPress: () => void }) {
  return (
    <Pressable
      onPress={onPress}
      accessibilityRole="button"
      style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
    >
      <View style={styles.icon}>
        <RemotePicture uri={billType.icon} style={styles.icon} />
      </View>
      <Text
        // On one line, this long word shrinks. With a second line, it would break in the middle.
        numberOfLines={billType.name === 'Transportation' ? 1 : 2}
        adjustsFontSizeToFit
        minimumFontScale={0.8}
        style={styles.name}
      >
        {billType.name}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 8 },
  cell: { width: '33.33%', minHeight: 96, alignItems: 'center', gap: 8, paddingVertical: 10, paddingHorizontal: 4 },
  pressed: { opacity: 0.6 },
  icon: { width: 45, height: 45 },
  name: { textAlign: 'center' },
});
