import { Platform, ScrollView, StyleSheet } from 'react-native';
import { APP_VERSION } from '@/buildInfo';
import { useAppNavigation } from '@/common/navigation/hooks';
import { useClassicHeader } from '@/common/presets/classic/useClassicHeader';
import { WhiteButton } from '@/common/presets/superapp/buttons';
import { COLOR, FONT_SIZE, SIZE } from '@/common/theme/standard';
import { useAppSelector } from '@/store';

export function AccountSecurity() {
  const navigation = useAppNavigation();
  const userName = useAppSelector((state) => state.session.user.username);
  const { iosAccountDeletionVersion } = useAppSelector((state) => state.constants);
  useClassicHeader('Account Security');

  return (
    <ScrollView style={styles.screen}>
      <Row label="Change Password" onPress={() => navigation.push('EnterPassword', { userName })} />
      {/* The server's settings name the only version of the iPhone app that offers this. */}
      {Platform.OS === 'ios' && iosAccountDeletionVersion === APP_VERSION && (
        <Row label="Account Deletion" onPress={() => navigation.push('AccountDeletion')} />
      )}
    </ScrollView>
  );
}

function Row(props: { label: string; onPress: () => void }) {
  return (
    <WhiteButton
      borderless
      delay={1000}
      suffixSet="Entypo"
      suffixName="chevron-thin-right"
      suffixSize={14}
      suffixColor={COLOR.ORANGE}
      style={styles.row}
      labelStyle={styles.label}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.WHITE },
  row: { paddingHorizontal: SIZE.MARGIN },
  label: { fontSize: FONT_SIZE.L },
});
