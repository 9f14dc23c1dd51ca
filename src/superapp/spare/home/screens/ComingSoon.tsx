import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackControl } from '@/common/kit/BackControl';
import { Text } from '@/common/kit/Text';
import { YellowButton } from '@/common/presets/superapp/buttons';
import { COLOR, FONT, SIZE } from '@/common/theme/standard';
import { Alert } from '@/platform/alert';
import { openUrl } from '@/platform/links';
import { useAppSelector } from '@/store';

const FOOD_WEBSITE = process.env.EXPO_PUBLIC_FOOD_WEBSITE ?? 'food.zarvik.example';

export function ZarvikfoodMerchantComingSoon() {
  const { top } = useSafeAreaInsets();
  const { zarvikfoodComingSoonHeadImage, zarvikfoodComingSoonBodyImage, zarvikfoodComingSoonLink } = useAppSelector(
    (state) => state.constants,
  );
  return (
    <Page>
      <Image source={{ uri: zarvikfoodComingSoonHeadImage }} style={[styles.head, { marginTop: top }]} aria-hidden />
      <Image source={{ uri: zarvikfoodComingSoonBodyImage }} style={styles.picture} resizeMode="contain" aria-hidden />
      <SignUp label="Sign Up Now" link={zarvikfoodComingSoonLink} />
      <Text style={styles.more}>For more details, visit us at</Text>
      <Text style={[styles.more, styles.address]}>{FOOD_WEBSITE}</Text>
    </Page>
  );
}

export function ZarvikgoComingSoon() {
  const { top } = useSafeAreaInsets();
  const { zarvikgoComingSoonLink } = useAppSelector((state) => state.constants);
  return (
    <Page>
      <View style={[styles.pictures, { paddingTop: top + 44 }]}>
        {GO_PICTURES.map((picture, index) => (
          <Image key={index} source={picture} style={styles.picture} resizeMode="contain" aria-hidden />
        ))}
      </View>
      <SignUp label="Sign Up" link={zarvikgoComingSoonLink} />
    </Page>
  );
}

const GO_PICTURES = [
  require('../assets/GoComingSoonA.png'),
  require('../assets/GoComingSoonB.png'),
  require('../assets/GoComingSoonC.png'),
  require('../assets/GoComingSoonD.png'),
  require('../assets/GoComingSoonE.png'),
];

function Page({ children }: { children: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingBottom: bottom + SIZE.MARGIN }]}>
      {children}
      <BackControl style={[styles.back, { top }]} />
    </View>
  );
}

function SignUp({ label, link }: { label: string; link: string | undefined }) {
  async function open() {
    if (!link || !(await openUrl(link))) Alert.alert('', 'Unable to open link.');
  }
  return (
    <View style={styles.button}>
      <YellowButton label={label} onPress={open} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR.WHITE },
  back: { position: 'absolute', left: 4 },
  head: { width: '100%', aspectRatio: 2 },
  pictures: { flex: 1, justifyContent: 'space-evenly' },
  picture: { flex: 1, width: '100%' },
  button: { marginHorizontal: SIZE.MARGIN, marginTop: SIZE.MARGIN },
  more: { textAlign: 'center', marginTop: 8 },
  address: { fontFamily: FONT.SEMI_BOLD, marginTop: 2 },
});
