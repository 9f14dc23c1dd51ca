import { Image, ScrollView, StyleSheet } from 'react-native';
import { Text } from '@/common/kit/Text';
import { openSignIn } from '@/common/navigation/navigationRef';
import { useHardwareBack } from '@/common/navigation/useHardwareBack';
import { useClassicHeader } from '@/common/presets/classic/useClassicHeader';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { SUPPORT_EMAIL } from '@/environment';
import { mailTo } from '@/utils/support';
import { ContactCard } from '../components/ContactCard';

export function AccountBlocked() {
  useClassicHeader('Access Denied', openSignIn);
  useHardwareBack(openSignIn);

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Image
        source={require('@/assets/images/AccessDenied.png')}
        style={styles.picture}
        resizeMode="contain"
        aria-hidden
      />
      <Text style={styles.title}>Access denied. </Text>
      <Text style={styles.text}>Contact us for additional information.</Text>
      <ContactCard
        title="Email Us"
        icon={{ set: 'MaterialCommunity', name: 'email' }}
        value={SUPPORT_EMAIL}
        link={mailTo(SUPPORT_EMAIL)}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR.WHITE },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  picture: { width: 220, height: 200, marginBottom: 16 },
  title: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.XL, marginBottom: 4 },
  text: { marginBottom: 32 },
});
