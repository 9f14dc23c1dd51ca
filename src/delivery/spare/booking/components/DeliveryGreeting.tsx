import { StyleSheet, View } from 'react-native';
import { Text } from '@/common/kit/Text';
import { FONT, FONT_SIZE } from '@/common/theme/standard';
import { useAppSelector } from '@/store';

export function DeliveryGreeting() {
  const firstName = useAppSelector((state) => state.session.user.person.firstName);
  return (
    <View>
      <Text style={styles.hello}>Hello, {firstName}!</Text>
      <Text>Basta may ipapadala, ipa-zarvik mo na yan!</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  hello: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.XL },
});
