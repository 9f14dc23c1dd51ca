import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackControl } from '@/common/kit/BackControl';
import { Button } from '@/common/kit/Button';
import { Text } from '@/common/kit/Text';
import { SUPER_APP_THEME } from '@/common/theme/superApp';
import { MallImages } from '@/ZarvikMall/images';
import { useEntry } from '../hooks/useEntry';

export function ZarvikMallSplashScreen() {
  const { hasFailed, retry } = useEntry();
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <Image source={MallImages.newSplashImage} style={styles.picture} resizeMode="contain" aria-hidden />
      {hasFailed && (
        <View style={styles.failure}>
          <Text>{'Unable to connect to server. '}</Text>
          <Button kind="text" label=" Try again" onPress={retry} />
        </View>
      )}
      {hasFailed && <BackControl variant="arrow" style={[styles.back, { top: top + 11 }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: SUPER_APP_THEME.COLOR.BACKGROUND_YELLOW,
  },
  picture: { width: '100%', height: 150 },
  back: { position: 'absolute', left: 4 },
  failure: { alignItems: 'center', marginTop: 24 },
});
