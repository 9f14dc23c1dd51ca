import { Pressable, StyleSheet, View } from 'react-native';
import type { Contact } from '@/store/zarvikWallet';
import { Text } from '../kit/Text';
import { SUPER_APP_THEME } from '../theme/superApp';
import type { ContactSlice } from './contactGroups';

const { COLOR, FONT_FAMILY, FONT_SIZE, MARGIN } = SUPER_APP_THEME;

interface ContactInformationProps {
  item: ContactSlice;
  setRecipient: (contact: Contact) => void;
}

/** Some contacts with the same first letter. The letter is shown above the first slice of its group. */
export function ContactInformation({ item: { letter, start, contacts }, setRecipient }: ContactInformationProps) {
  return (
    <View>
      {start === 0 && (
        <Text accessibilityRole="header" style={styles.letter}>
          {letter}
        </Text>
      )}
      {contacts.map((contact, index) => (
        <Pressable
          key={index}
          accessibilityRole="button"
          style={({ pressed }) => [styles.contact, pressed && styles.pressed]}
          onPress={() => setRecipient(contact)}
        >
          <Text numberOfLines={1} style={styles.name}>
            {contact.name}
          </Text>
          <Text style={styles.number}>{contact.number}</Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  letter: {
    fontFamily: FONT_FAMILY.BOLD,
    color: COLOR.ALMOST_BLACK,
    backgroundColor: COLOR.LIGHT,
    paddingHorizontal: MARGIN.M,
    paddingVertical: 6,
  },
  contact: {
    marginHorizontal: MARGIN.M,
    paddingVertical: 10,
    gap: 3,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.MEDIUM,
  },
  pressed: { opacity: 0.5 },
  name: { fontFamily: FONT_FAMILY.SEMI_BOLD, fontSize: FONT_SIZE.L },
  number: { fontSize: FONT_SIZE.M, color: COLOR.ALMOST_BLACK },
});
