import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '@/common/kit/Text';
import { COLOR, FONT, SIZE } from '@/common/theme/standard';
import { useAppSelector } from '@/store';
import { fullName } from '@/utils/fullName';

/** The bar with the logo. It doesn't scroll. */
export function Header() {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <Image
        source={require('@/assets/images/ZarvikHeader.png')}
        style={styles.logo}
        resizeMode="contain"
        accessibilityLabel="Zarvik"
      />
    </View>
  );
}

/** The greeting. */
export function HeaderSearchField() {
  const person = useAppSelector((state) => state.session.user.person);
  return <Text style={styles.greeting}>{`Hello, ${fullName(person)}`}</Text>;
}

const styles = StyleSheet.create({
  bar: { backgroundColor: COLOR.WHITE, alignItems: 'center' },
  logo: { height: 32, width: 140, marginVertical: 10 },
  greeting: { fontFamily: FONT.BOLD, fontSize: 20, lineHeight: 26, margin: SIZE.MARGIN, textTransform: 'capitalize' },
});
