import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { useAppNavigation } from '@/common/navigation/hooks';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { useAppSelector } from '@/store';
import { CheckIdleState } from '@/ZarvikWallet/foundation/components/CheckIdleState';
import { FlagSecureScreen } from '@/ZarvikWallet/foundation/components/FlagSecureScreen';
import { Limits } from '../components/Limits';

export function ZarvikWalletAccountLimit() {
  const navigation = useAppNavigation();
  const level = useAppSelector((state) => state.zarvikWallet.person.accountType.title);
  useWalletHeader({ title: 'Account Summary Limits' });

  return (
    <FlagSecureScreen>
      <CheckIdleState>
        <ScrollView style={styles.page} contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
          <View>
            <Text style={styles.level}>
              Your Account is <Text style={styles.bold}>{level}</Text>.
            </Text>
            <ThrottledOpacity onPress={() => navigation.navigate('ZarvikWalletUpgradeAccount')} style={styles.link}>
              <Text style={styles.centered}>
                Do you want a higher limits?<Text style={styles.orange}> Upgrade your account.</Text>
              </Text>
            </ThrottledOpacity>
          </View>
          <Limits />
          <ThrottledOpacity onPress={() => navigation.navigate('ZarvikWalletTransactions')} style={styles.link}>
            <Text style={styles.orange}>View Transaction History </Text>
            <VectorIcon iconSet={ICON_SET.Feather} name="chevron-right" size={16} color={COLOR.ORANGE} />
          </ThrottledOpacity>
        </ScrollView>
      </CheckIdleState>
    </FlagSecureScreen>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLOR.WHITE },
  content: { gap: 16, padding: 16 },
  level: { fontSize: FONT_SIZE.L, textAlign: 'center', marginTop: 8 },
  bold: { fontFamily: FONT.BOLD },
  link: { minHeight: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  centered: { flexShrink: 1, textAlign: 'center' },
  orange: { color: COLOR.ORANGE },
});
