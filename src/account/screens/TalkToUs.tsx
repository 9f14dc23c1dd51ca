import { Platform, ScrollView, StyleSheet } from 'react-native';
import { callScheme } from '@/common/contacts/mobileNumber';
import { useClassicHeader } from '@/common/presets/classic/useClassicHeader';
import { COLOR } from '@/common/theme/standard';
import { HOTLINE } from '@/environment';
import { useAppSelector } from '@/store';
import { formatHotline, mailTo } from '@/utils/support';
import { ContactCard } from '../components/ContactCard';

export function TalkToUs() {
  useClassicHeader('Help');
  const { websiteDisplayName, websiteValidUrl, talkToUsEmail } = useAppSelector((state) => state.constants);

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <ContactCard
        title="Talk To Us"
        icon={{ set: 'FontAwesome5', name: 'phone' }}
        value={formatHotline()}
        link={callScheme(Platform.OS) + HOTLINE}
      />
      {websiteValidUrl && (
        <ContactCard
          title="Visit our website"
          icon={{ set: 'MaterialCommunity', name: 'web' }}
          value={websiteDisplayName || websiteValidUrl}
          link={websiteValidUrl}
        />
      )}
      {talkToUsEmail && (
        <ContactCard
          title="Email Us"
          icon={{ set: 'MaterialCommunity', name: 'email' }}
          value={talkToUsEmail}
          link={mailTo(talkToUsEmail)}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.WHITE },
  content: { padding: 16, gap: 16 },
});
