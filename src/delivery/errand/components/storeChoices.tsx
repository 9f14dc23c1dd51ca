import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import { GoogleAdsLargeBanner } from '@/common/presets/classic/ads';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { COLOR, FONT, FONT_SIZE, SIZE } from '@/common/theme/standard';
import { ChoiceSheet, type ChoiceSheetProps } from '@/delivery/booking/components/Sheet';
import { PANEL } from '@/delivery/components/Card';
import { Chevron, Icon } from '@/delivery/components/Icon';
import { GET_PARTNERS } from '@/graphql/main/partners';
import { useQuery } from '@/graphql/useRequest';
import type { PartnerBranch } from '../model/errandForm';

const ESTABLISHMENT_TYPES = (
  [
    ['Bakery', 'Bakeries', 'bakery'],
    ['Cafe', 'Cafes', 'cafe'],
    ['Convenience Store', 'Convenience Stores', 'convenience_store'],
    ['Hardware Store', 'Hardware Stores', 'hardware_store'],
    ['Pharmacy', 'Pharmacies', 'pharmacy'],
    ['Restaurant', 'Restaurants', 'restaurant'],
    ['Supermarket', 'Supermarkets', 'supermarket'],
  ] as const
).map(([label, plural, placeType]) => ({ label, value: { plural, placeType } }));

export function EstablishmentTypeSheet(props: ChoiceSheetProps<{ plural: string; placeType: string }>) {
  return <ChoiceSheet title="Select Establishment Type" height={400} choices={ESTABLISHMENT_TYPES} {...props} />;
}

export function NearMeBar({ onPress }: { onPress: () => void }) {
  return (
    <ThrottledOpacity delay={500} onPress={onPress} style={[PANEL, styles.nearMe]}>
      <Icon name="store" size={15} color={COLOR.ORANGE} />
      <Text style={styles.nearMeLabel}>What's near me?</Text>
      <Chevron />
    </ThrottledOpacity>
  );
}

/** Shows nothing until there are partners. */
export function PartnersStrip({ onBranchSelect }: { onBranchSelect: (branch: PartnerBranch) => void }) {
  const navigation = useAppNavigation();
  const side = Math.min(140, (useWindowDimensions().width - 80) / 3);
  const partners = useQuery(GET_PARTNERS).data?.getPartners;
  if (!partners?.length) return null;

  return (
    <ScrollView contentContainerStyle={styles.strip} showsVerticalScrollIndicator={false}>
      <Text accessibilityRole="header" style={styles.title}>
        Revuzu Partners
      </Text>
      <View style={styles.grid}>
        {partners.map((partner) => (
          <ThrottledOpacity
            key={partner.id}
            delay={1000}
            onPress={() => navigation.push('PartnerBranches', { partner, onBranchSelect })}
            style={styles.tile}
          >
            <Image
              source={{ uri: partner.partnerImage }}
              style={{ width: side, height: side }}
              resizeMode="contain"
              aria-hidden
            />
            <Text numberOfLines={2} style={styles.name}>
              {partner.partnerName}
            </Text>
          </ThrottledOpacity>
        ))}
      </View>
      <GoogleAdsLargeBanner adsPlacement="REVUZU_LANDING" />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  nearMe: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 14 },
  nearMeLabel: { flex: 1, fontFamily: FONT.SEMI_BOLD, fontSize: 14 },
  strip: { padding: SIZE.MARGIN, gap: SIZE.MARGIN },
  title: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.L },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: SIZE.MARGIN },
  tile: { width: '33.33%', alignItems: 'center', gap: 6 },
  name: { fontFamily: FONT.BOLD, fontSize: 12, textAlign: 'center' },
});
