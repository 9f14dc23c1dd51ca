import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackControl } from '@/common/kit/BackControl';
import { Text } from '@/common/kit/Text';
import { navigationRef } from '@/common/navigation/navigationRef';
import { WhiteButton } from '@/common/presets/superapp/buttons';
import { Avatar } from '@/common/session/Avatar';
import { signOut } from '@/common/session/signOut';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { useAppSelector } from '@/store';
import { fullName } from '@/utils/fullName';

const ENTRIES = [
  { label: 'Profile', route: 'DriverProfile' },
  { label: 'Notifications', route: 'Notifications' },
  { label: 'Announcements', route: 'ZarvikAnnouncements' },
  { label: 'Accounts', route: 'ZarvikWalletLoginPage' },
  { label: 'Talk to Us', route: 'TalkToUs' },
] as const;

/** The riders' side menu. */
export function DrawerContent({ close }: { close: () => void }) {
  const { top, bottom } = useSafeAreaInsets();
  const person = useAppSelector((state) => state.session.user.person);

  return (
    <View style={[styles.panel, { paddingTop: top + 8 }]}>
      <View style={styles.row}>
        <BackControl onBack={close} />
        <Text style={styles.greeting}>
          Tara lets <Text style={styles.brand}>ka-zarvik</Text>
        </Text>
      </View>
      <View style={styles.person}>
        <Avatar style={styles.avatar} />
        <Text style={styles.name}>{fullName(person)}</Text>
      </View>
      <ScrollView contentContainerStyle={{ paddingBottom: bottom + 16 }}>
        {ENTRIES.map(({ label, route }) => (
          <WhiteButton
            key={label}
            borderless
            label={label}
            delay={1000}
            style={styles.entry}
            labelStyle={styles.label}
            onPress={() => {
              close();
              navigationRef.navigate(route);
            }}
          />
        ))}
        <WhiteButton
          borderless
          label="Sign Out"
          onPress={signOut}
          style={[styles.entry, styles.signOut]}
          labelStyle={styles.label}
        />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: COLOR.WHITE },
  row: { flexDirection: 'row', alignItems: 'center' },
  greeting: { fontFamily: FONT.SEMI_BOLD, fontSize: FONT_SIZE.L },
  brand: { color: COLOR.ORANGE },
  person: { alignItems: 'center', paddingVertical: 16, gap: 12 },
  avatar: { width: 88, height: 88, borderRadius: 44 },
  name: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.XL, textAlign: 'center', paddingHorizontal: 16 },
  entry: { paddingHorizontal: 24 },
  label: { fontSize: FONT_SIZE.L },
  signOut: { marginTop: 24 },
});
