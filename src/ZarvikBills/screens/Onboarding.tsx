import { useRef, useState } from 'react';
import {
  Animated,
  Image,
  ImageBackground,
  type ImageSourcePropType,
  type NativeScrollEvent,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/common/kit/Button';
import { Text } from '@/common/kit/Text';
import { useAppNavigation } from '@/common/navigation/hooks';
import { saveViewOnboarding } from '@/common/onboarding';
import { HeaderBack } from '@/common/presets/billsload/kit';
import { SUPER_APP_THEME } from '@/common/theme/superApp';
import { useAppSelector } from '@/store';

const { COLOR, FONT_FAMILY, FONT_SIZE } = SUPER_APP_THEME;

interface Page {
  picture: ImageSourcePropType;
  title: string;
  /** The rest of the title, in yellow. */
  titleEnd?: string;
  text: string;
}

const PAGES: Page[] = [
  {
    picture: require('../assets/images/onboarding/onboarding-1.png'),
    title: 'Select a Biller',
    text: 'Enjoy the convenience of paying bills on time by choosing to our plenty of partner billers.',
  },
  {
    picture: require('../assets/images/onboarding/onboarding-2.png'),
    title: 'Select zarvik',
    titleEnd: 'wallet',
    text: 'To proceed to the next step, you must first pay your bills using your zarvikwallet account.',
  },
  {
    picture: require('../assets/images/onboarding/onboarding-3.png'),
    title: 'Review and Confirm',
    text: "Before you click the confirm button, double-check all of the information you've provided.",
  },
  {
    picture: require('../assets/images/onboarding/onboarding-4.png'),
    title: 'Received Receipt',
    text: 'There will be a downloadable receipt, which will also be sent to your email account.',
  },
];

/** Shown to everybody once. */
export function Onboarding() {
  const navigation = useAppNavigation();
  const personId = useAppSelector((state) => state.session.user.person.id);
  const { width } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const place = useRef(new Animated.Value(0)).current;
  const [page, setPage] = useState(0);

  async function finish() {
    await saveViewOnboarding(personId);
    navigation.replace('ZarvikBillsHome');
  }

  return (
    <ImageBackground
      source={require('../assets/images/onboarding/onboarding-bg.png')}
      style={[styles.screen, { paddingTop: top, paddingBottom: bottom + 24 }]}
    >
      <HeaderBack />
      <Image
        source={require('../assets/images/onboarding/onboarding-zarvikbills.png')}
        style={styles.logo}
        resizeMode="contain"
        alt="zarvikbills"
      />
      <Animated.ScrollView
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: place } } }], {
          useNativeDriver: false,
          listener: ({ nativeEvent }: { nativeEvent: NativeScrollEvent }) =>
            // A page that rests a hair beyond its place is not the next one.
            setPage(Math.ceil(nativeEvent.contentOffset.x / width - 0.01)),
        })}
        style={styles.pages}
      >
        {PAGES.map(({ picture, title, titleEnd, text }, index) => {
          const scale = place.interpolate({
            inputRange: [(index - 1) * width, index * width, (index + 1) * width],
            outputRange: [0, 1, 0],
            extrapolate: 'clamp',
          });
          return (
            <Animated.View key={title} style={[styles.page, { width, transform: [{ scale }] }]}>
              <Image source={picture} style={styles.picture} resizeMode="contain" aria-hidden />
              <Text style={styles.title}>
                {title}
                {titleEnd && <Text style={styles.titleEnd}>{titleEnd}</Text>}
              </Text>
              <Text style={styles.text}>{text}</Text>
            </Animated.View>
          );
        })}
      </Animated.ScrollView>
      <Dots place={place} width={width} />
      <View style={styles.foot}>
        {page === PAGES.length - 1 && <Button label="Got it!" onPress={finish} touchableStyle={styles.button} />}
      </View>
    </ImageBackground>
  );
}

function Dots({ place, width }: { place: Animated.Value; width: number }) {
  return (
    <View style={styles.dots}>
      {PAGES.map(({ title }, index) => {
        const follow = (rest: number, current: number) =>
          place.interpolate({
            inputRange: [(index - 1) * width, index * width, (index + 1) * width],
            outputRange: [rest, current, rest],
            extrapolate: 'clamp',
          });
        return <Animated.View key={title} style={[styles.dot, { width: follow(10, 20), opacity: follow(0.3, 1) }]} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  logo: { alignSelf: 'center', width: 170, height: 42 },
  pages: { flex: 1 },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  picture: { width: 240, height: 210, flexShrink: 1 },
  title: { fontFamily: FONT_FAMILY.BOLD, fontSize: 20, lineHeight: 26, marginTop: 20, textAlign: 'center' },
  titleEnd: { color: COLOR.YELLOW },
  text: { fontSize: FONT_SIZE.L, lineHeight: 22, marginTop: 10, textAlign: 'center', maxWidth: 300 },
  dots: { flexDirection: 'row', alignSelf: 'center', gap: 8, marginVertical: 16 },
  dot: { height: 10, borderRadius: 5, backgroundColor: COLOR.ORANGE },
  foot: { height: 50, paddingHorizontal: 32 },
  button: { width: '100%' },
});
