import { ContactPicker } from '@/common/contacts/ContactPicker';
import { localNumber } from '@/common/contacts/mobileNumber';
import { useThrottle } from '@/common/hooks/useThrottle';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { useClassicHeader } from '@/common/presets/classic/useClassicHeader';
import type { Contact } from '@/store/zarvikWallet';

export function ContactsScreen() {
  const navigation = useAppNavigation();
  const { onSelectContact } = useParams<'ContactsScreen'>();
  useClassicHeader('All Contacts');

  const selectContact = useThrottle(({ name, number }: Contact) => {
    onSelectContact({ name, number: localNumber(number) });
    navigation.pop();
  }, 1000);

  return <ContactPicker onPick={selectContact} />;
}
