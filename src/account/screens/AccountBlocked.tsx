import { useEffect, useLayoutEffect } from 'react';
import { BackHandler, Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { HeaderBack } from '@/common/classic/HeaderBack';
import { HeaderTitle } from '@/common/classic/HeaderTitle';
import { YellowIcon } from '@/common/classic/widgets';
import { useAppNavigation } from '@/common/navigation/hooks';
import { openSignIn } from '@/common/navigation/navigationRef';
import { Text } from '@/common/Text';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { SUPER_APP_THEME } from '@/common/theme/superApp';
import { SUPPORT_EMAIL } from '@/environment';
import { openUrl } from '@/platform/links';

const MAIL = `mailto:${SUPPORT_EMAIL}?subject=Talk%20To%20Us&body=How%20can%20we%20help%20you%20ka-zarvik?`;

export function AccountBlocked() {
  const navigation = useAppNavigation();

  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <HeaderBack onBack={() => openSignIn()} />,
      headerTitle: () => <HeaderTitle label={['Access', 'Denied']} />,
    });
  }, [navigation]);

  useEffect(() => {
    const back = BackHandler.addEventListener('hardwareBackPress', () => {
      openSignIn();
      return true;
    });
    return () => back.remove();
  }, []);

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Image source={require('@/assets/images/AccessDenied.png')} style={styles.picture} resizeMode="contain" />
      <Text style={styles.title}>Access denied. </Text>
      <Text>Contact us for additional information.</Text>
      <Pressable style={styles.card} onPress={() => openUrl(MAIL)} accessibilityRole="link">
        <View style={styles.row}>
          <YellowIcon set="FontAwesome5" name="info" />
          <Text style={styles.heading}>Email Us</Text>
        </View>
        <View style={styles.row}>
          <YellowIcon set="MaterialCommunity" name="email" />
          <Text style={styles.address}>{SUPPORT_EMAIL}</Text>
        </View>
      </Pressable>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR.WHITE },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  picture: { width: 220, height: 200, marginBottom: 16 },
  title: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.XL, marginBottom: 4 },
  card: {
    alignSelf: 'stretch',
    marginTop: 32,
    padding: 16,
    gap: 12,
    borderRadius: 12,
    backgroundColor: COLOR.WHITE,
    ...SUPER_APP_THEME.SHADOW,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  heading: { fontFamily: FONT.BOLD },
  address: { flex: 1 },
});
