import type { ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { FONT } from '@/common/theme/standard';
import type { MallShop } from '@/graphql/mall/shops';
import { ReplaceHtmlEntities } from '../model/format';
import { MALL_COLOR } from '../theme';
import { MallPicture } from './kit';

interface StoreRowProps {
  shop?: MallShop | null;
  /** Shown instead of a missing logo. By default, the space stays empty. */
  fallback?: ImageSourcePropType;
  /** Shown at the right end. */
  children?: ReactNode;
}

export function StoreRow({ shop, fallback, children }: StoreRowProps) {
  const logo = shop?.profileImages?.logo;
  return (
    <View style={styles.row}>
      {logo || fallback ? (
        <MallPicture uri={logo} fallback={fallback} style={styles.logo} />
      ) : (
        <View style={styles.logo} />
      )}
      <View style={styles.texts}>
        <Text style={styles.name}>{ReplaceHtmlEntities(shop?.shopname)}</Text>
        <Text style={styles.address}>{shop?.address}</Text>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 15, paddingVertical: 14 },
  logo: { width: 50, height: 50, borderRadius: 25 },
  texts: { flex: 1, gap: 2 },
  name: { fontFamily: FONT.BOLD, fontSize: 13 },
  address: { fontSize: 12, color: MALL_COLOR.DARK },
});
