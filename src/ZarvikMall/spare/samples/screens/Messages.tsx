import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppNavigation } from '@/common/navigation/hooks';
import { HeaderBack, HeaderRight, HeaderTitle } from '@/ZarvikMall/components';
import { MALL_COLOR } from '@/ZarvikMall/theme';

export function ZarvikMallMessageHome() {
  const navigation = useAppNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderBack hidden />,
      headerTitle: () => <HeaderTitle label={['Messages', '']} />,
      headerRight: () => <HeaderRight label="Edit" onPress={() => navigation.navigate('ZarvikMallMessageConvo')} />,
    });
  }, [navigation]);
  return <View style={styles.page} />;
}

export function ZarvikMallMessageConvo() {
  const navigation = useAppNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderBack />,
      headerTitle: () => <HeaderTitle label={['Bahay Living', '']} sublabel="active 10 minues ago" position="left" />,
      headerRight: () => <HeaderRight icon="shopping-bag" />,
    });
  }, [navigation]);
  return <View style={styles.page} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: MALL_COLOR.WHITE },
});
