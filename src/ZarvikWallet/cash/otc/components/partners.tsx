import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import { RemotePicture } from '@/common/presets/billsload/RemotePicture';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { PolicyNote } from '@/common/presets/wallet/PolicyNote';
import { COLOR, FONT } from '@/common/theme/standard';
import { pendingCashOutNote } from '@/common/wallet/format';
import type { CashOutPartner } from '@/graphql/wallet/overTheCounter';
import { PayeeRow } from '@/ZarvikWallet/foundation/components/payeeLists';
import { BankPayee } from '@/ZarvikWallet/foundation/components/payees';
import type { OtcPartnerGroup } from '../model/partners';

function useOpenCashOutForm() {
  const navigation = useAppNavigation();
  return (otcPartnerDetails: CashOutPartner) =>
    navigation.navigate('ZarvikWalletCashOutOTCTransaction', { otcPartnerDetails });
}

export function GroupTitle({ title }: { title: string }) {
  return (
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
  );
}

/** A group of partners as tiles, three in a row. */
export function OTCPartnerDetails({ title, data }: OtcPartnerGroup) {
  const openForm = useOpenCashOutForm();
  return (
    <View>
      <GroupTitle title={title} />
      <View style={styles.grid}>
        {data.map((partner) => (
          <View key={partner.id} style={styles.gridCell}>
            <ThrottledOpacity onPress={() => openForm(partner)} style={styles.tile}>
              <PartnerLogo uri={partner.logo} />
              <Text numberOfLines={2} style={styles.name}>
                {partner.description}
              </Text>
            </ThrottledOpacity>
          </View>
        ))}
      </View>
    </View>
  );
}

export function CashOutOtcPartnerDetails({ item }: { item: CashOutPartner }) {
  const openForm = useOpenCashOutForm();
  return <PayeeRow picture={<PartnerLogo uri={item.logo} />} title={item.description} onPress={() => openForm(item)} />;
}

/** Takes up the same space if there is no logo, so that the names stay aligned. */
function PartnerLogo({ uri }: { uri: string | null }) {
  return (
    <View style={styles.logo}>
      <RemotePicture uri={uri} style={styles.logo} />
    </View>
  );
}

export function PartnerPayee({ partner }: { partner: CashOutPartner }) {
  return <BankPayee name={partner.description} image={partner.logo} />;
}

export function CutOffNote({ partner }: { partner: CashOutPartner }) {
  return <PolicyNote {...pendingCashOutNote(partner.provider?.key ?? '')} />;
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: 16, paddingVertical: 8, fontFamily: FONT.BOLD, backgroundColor: COLOR.WHITE },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 4 },
  gridCell: { width: '33.33%' },
  tile: { alignItems: 'center', gap: 6, padding: 6, paddingBottom: 12 },
  logo: { width: 52, height: 52 },
  name: { fontSize: 12, lineHeight: 16, textAlign: 'center' },
});
