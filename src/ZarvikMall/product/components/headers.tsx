import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Badge } from '@/common/kit/Badge';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import { MallIconSet } from '@/ZarvikMall/components/icons';
import { useOpenTab } from '@/ZarvikMall/hooks/useOpenTab';
import { MALL_COLOR } from '@/ZarvikMall/theme';

const { AIcon, MCIcon } = MallIconSet;

interface HeaderProps {
  cartCount: number;
  title?: string | null;
}

export const HeaderPlain = (header: HeaderProps) => <ProductHeader {...header} isPlain />;

/** Shown over the product's pictures. */
export const HeaderTransparent = ({ cartCount }: HeaderProps) => <ProductHeader cartCount={cartCount} />;

function ProductHeader({ cartCount, title, isPlain }: HeaderProps & { isPlain?: boolean }) {
  const navigation = useAppNavigation();
  const openTab = useOpenTab();
  const { top } = useSafeAreaInsets();
  const color = isPlain ? MALL_COLOR.ORANGE : MALL_COLOR.WHITE;
  const iconStyle = [styles.round, !isPlain && styles.shaded];
  return (
    <View
      style={[styles.header, isPlain && styles.plain, { paddingTop: top + 4 }]}
      pointerEvents={isPlain ? 'auto' : 'box-none'}
    >
      <Pressable
        onPress={() => navigation.goBack()}
        accessibilityRole="button"
        accessibilityLabel="Back"
        style={styles.control}
      >
        <View style={iconStyle}>
          <MCIcon name="chevron-left" size={28} color={color} />
        </View>
      </Pressable>
      {isPlain && (
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      )}
      <Pressable
        onPress={() => openTab('ZarvikMallMyCart', {})}
        accessibilityRole="button"
        accessibilityLabel="Cart"
        style={styles.control}
      >
        <View style={iconStyle}>
          <AIcon name="shopping-cart" size={isPlain ? 24 : 20} color={color} />
          <Badge label={cartCount} color={MALL_COLOR.YELLOW} />
        </View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 6,
    paddingBottom: 4,
  },
  plain: { backgroundColor: MALL_COLOR.WHITE, borderBottomWidth: 1, borderBottomColor: MALL_COLOR.BORDER },
  control: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  round: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  shaded: { backgroundColor: 'rgba(0,0,0,0.35)' },
  title: { flex: 1, fontSize: 18 },
});
