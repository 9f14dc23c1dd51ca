import { type ComponentRef, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button } from '@/common/kit/Button';
import { Text } from '@/common/kit/Text';
import { TextInput } from '@/common/kit/TextInput';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { useAppNavigation } from '@/common/navigation/hooks';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { useFavorites } from '../hooks/FavoritesContext';
import { useContacts } from '../hooks/useContacts';
import type { RecipientField } from '../hooks/useRecipient';

export function EnterMobileNo({ mobileNo, changeNumber, pickNumber, message, recipientDetails }: RecipientField) {
  const navigation = useAppNavigation();
  const { checkIfFavorites, addAccountFavorites } = useFavorites();
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  useContacts();

  return (
    <>
      <Pressable accessible={false} tabIndex={-1} onPress={() => input.current?.focus()} style={styles.number}>
        {recipientDetails && (
          <Text numberOfLines={1} style={styles.name}>
            {recipientDetails.person}
          </Text>
        )}
        <TextInput
          ref={input}
          value={mobileNo}
          onChangeText={changeNumber}
          placeholder="Enter recipient number"
          accessibilityLabel="Recipient number"
          keyboardType="number-pad"
          returnKeyType="done"
          style={styles.input}
        />
        {message ? <Text style={styles.message}>{message}</Text> : null}
      </Pressable>
      {recipientDetails && (
        <View style={styles.heart}>
          <VectorIcon
            iconSet={ICON_SET.Ionicon}
            name={checkIfFavorites(recipientDetails.id) ? 'heart' : 'heart-outline'}
            size={22}
            color={COLOR.ORANGE}
            onPress={() => addAccountFavorites(recipientDetails.id)}
            accessibilityLabel="Add to favorites"
          />
        </View>
      )}
      <Button
        kind="outline"
        label="Address Book"
        height={30}
        style={styles.addressBook}
        labelStyle={styles.addressBookLabel}
        onPress={() => navigation.navigate('ZarvikWalletContacts', { onSelectContact: pickNumber })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  number: { flex: 1, alignSelf: 'stretch', justifyContent: 'center', paddingVertical: 6 },
  name: { fontFamily: FONT.BOLD },
  input: { width: '100%', height: 26, paddingHorizontal: 0, paddingVertical: 0, fontSize: 14, boxShadow: 'none' },
  message: { fontSize: FONT_SIZE.S, color: COLOR.RED },
  heart: { paddingHorizontal: 4 },
  addressBook: { paddingHorizontal: 8, borderRadius: 6 },
  addressBookLabel: { fontSize: FONT_SIZE.S },
});
