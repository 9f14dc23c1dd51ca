import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { Separator } from '@/common/presets/wallet/status';
import { FONT, FONT_SIZE } from '@/common/theme/standard';
import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import { useQuery } from '@/graphql/useRequest';
import { GET_ADVERTISEMENT_CATEGORIES } from '@/graphql/wallet/advertisements';
import { AdvertisementStrip } from './AdvertisementStrip';

/** The advertisements of the wallet service, by category. Pull-to-refresh refetches them. */
export function Advertisements({ refreshing }: { refreshing: boolean }) {
  const { data, refetch } = useQuery(GET_ADVERTISEMENT_CATEGORIES, { client: ZARVIK_WALLET_GRAPHQL_CLIENT });
  useEffect(() => {
    if (refreshing) refetch();
  }, [refreshing, refetch]);

  return data?.getAdvertisementCategories.map(({ id, description, bannerType, advertisement }) =>
    advertisement?.length ? (
      <View key={id}>
        <Separator />
        <Text accessibilityRole="header" style={styles.title}>
          {description}
        </Text>
        <AdvertisementStrip ads={advertisement} bannerType={bannerType} />
      </View>
    ) : null,
  );
}

const styles = StyleSheet.create({
  title: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.L, margin: 16, marginBottom: 12 },
});
