import { ScrollView, StyleSheet, View } from 'react-native';
import { APP_VERSION } from '@/buildInfo';
import { onError as showError } from '@/common/errors/errorAlerts';
import { Divider } from '@/common/kit/Divider';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { GoogleAdsLargeBanner } from '@/common/presets/classic/ads';
import { signOut } from '@/common/session/signOut';
import { COLOR, FONT, FONT_SIZE, SIZE } from '@/common/theme/standard';
import { isTest } from '@/environment';
import { END_USER_SESSION } from '@/graphql/auth/session';
import { AUTH_CLIENT } from '@/graphql/clients';
import { useRequest } from '@/graphql/useRequest';
import { openUrl } from '@/platform/links';
import { useAppSelector } from '@/store';
import { TabTitle } from '@/superapp/components/TabTitle';
import { MenuEntry } from '../components/menu/MenuEntry';
import { ProfileBlock } from '../components/menu/ProfileBlock';

/** The tab with the user's profile, the settings of the account, and the button to sign out. */
export function ZarvikLandingMenu() {
  const navigation = useAppNavigation();
  const userName = useAppSelector((state) => state.session.user.username);
  const { privacyPolicyLink } = useAppSelector((state) => state.constants);
  const [endSession, { loading }] = useRequest(END_USER_SESSION, {
    client: AUTH_CLIENT,
    onCompleted: signOut,
    onError(error) {
      // The session has already ended, for example because the account was blocked. Only the phone has to sign out.
      if (error.graphQLErrors.some(({ code }) => code === 'AUTHENTICATION_ERROR')) signOut();
      else showError(error);
    },
  });

  return (
    <View style={styles.screen}>
      <TabTitle label="Menu" />
      <ScrollView contentContainerStyle={styles.content}>
        <ProfileBlock />
        <Heading label=" Account" />
        <MenuEntry label="Saved Addresses" onPress={() => navigation.push('ZarvikSavedLocations')} />
        <MenuEntry label="Personal Information" onPress={() => navigation.push('ZarvikProfile')} />
        <MenuEntry label="Account Security" onPress={() => navigation.push('AccountSecurity', { userName })} />
        <MenuEntry label="Announcements" onPress={() => navigation.push('ZarvikAnnouncements')} />
        <MenuEntry label="Vouchers" isNew onPress={() => navigation.push('VoucherScreen')} />
        <MenuEntry label="Tickets" isNew onPress={() => navigation.push('InsuranceTicketScreen')} />
        <Divider size={8} style={styles.divider} />
        <Heading label="Help Centre" />
        <MenuEntry label="Contact Us" onPress={() => navigation.push('TalkToUs')} />
        <MenuEntry label="Privacy Policy" onPress={() => privacyPolicyLink && openUrl(privacyPolicyLink)} />
        {isTest && <MenuEntry label="Developer" onPress={() => navigation.push('DeveloperScreen')} />}
        <Divider size={8} style={styles.divider} />
        <GoogleAdsLargeBanner adsPlacement="SUPERAPP_MENU" styles={styles.banner} />
        <MenuEntry label="Log Out" onPress={() => endSession()} />
        <Text style={styles.version}>{APP_VERSION}</Text>
      </ScrollView>
      <AlertOverlay visible={loading} />
    </View>
  );
}

function Heading({ label }: { label: string }) {
  return (
    <Text style={[styles.heading, label.startsWith(' ') && styles.leadingSpace]} accessibilityRole="header">
      {label}
    </Text>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.WHITE },
  content: { paddingBottom: SIZE.MARGIN },
  heading: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.XL, margin: SIZE.MARGIN, marginBottom: 4 },
  // Some headings begin with a space. This moves the space into the margin, so that the text lines up with the entries.
  leadingSpace: { marginLeft: SIZE.MARGIN - 4 },
  divider: { marginTop: 8 },
  banner: { marginVertical: 12 },
  version: { color: COLOR.GRAY, marginHorizontal: SIZE.MARGIN, marginTop: 8 },
});
