import { ContactPicker } from '@/common/contacts/ContactPicker';
import { recipientNumber } from '@/common/contacts/mobileNumber';
import { useThrottle } from '@/common/hooks/useThrottle';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { useHeader } from '@/common/presets/billsload/useHeader';
import type { Contact } from '@/store/zarvikWallet';

export function Contacts() {
  const navigation = useAppNavigation();
  const { onSelectContact } = useParams<'ZarvikLoadContacts'>();
  useHeader({ title: 'All Contacts' });
  const pick = useThrottle(({ number }: Contact) => {
    onSelectContact(recipientNumber(number));
    navigation.goBack();
  }, 1000);
  return <ContactPicker onPick={pick} />;
}
