import { useClassicHeader } from '@/common/classic/useClassicHeader';
import { ContactPicker } from '@/common/contacts/ContactPicker';
import { localNumber } from '@/common/contacts/mobileNumber';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { useThrottle } from '@/common/useThrottle';
import type { Contact } from '@/store/zarvikWallet';

export function ContactsScreen() {
  const navigation = useAppNavigation();
  const { onSelectContact } = useParams<'ContactsScreen'>();
  useClassicHeader('All Contacts');

  const pick = useThrottle(({ name, number }: Contact) => {
    onSelectContact({ name, number: localNumber(number) });
    navigation.pop();
  }, 1000);

  return <ContactPicker onPick={pick} />;
}
