import { ScrollView, StyleSheet } from 'react-native';
import { APP_VERSION } from '@/buildInfo';
import { useAppNavigation } from '@/common/navigation/hooks';
import { WhiteButton } from '@/common/superapp/buttons';
import { COLOR } from '@/common/theme/standard';
import { platformLetter } from '@/platform/device';
import { useAppSelector } from '@/store';
import { useHeader } from '../hooks/useHeader';

export function AccountSecurity() {
  const navigation = useAppNavigation();
  const userName = useAppSelector((state) => state.session.user.username);
  const { iosAccountDeletionVersion } = useAppSelector((state) => state.constants);
  useHeader('Account', 'Security');

  return (
    <ScrollView style={styles.screen}>
      <Row label="Change Password" onPress={() => navigation.push('EnterPassword', { userName })} />
      {platformLetter === 'I' && iosAccountDeletionVersion === APP_VERSION && (
        <Row label="Account Deletion" onPress={() => navigation.push('AccountDeletion')} />
      )}
    </ScrollView>
  );
}

function Row(props: { label: string; onPress: () => void }) {
  return (
    <WhiteButton borderless delay={1000} suffixSet="Entypo" suffixName="chevron-right" suffixSize={18} {...props} />
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLOR.WHITE } });
