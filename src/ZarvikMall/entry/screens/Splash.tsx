import { Image, StyleSheet, View } from 'react-native';
import { Button } from '@/common/kit/Button';
import { Text } from '@/common/kit/Text';
import { SUPER_APP_THEME } from '@/common/theme/superApp';
import { MallImages } from '../../images';
import { useEntry } from '../hooks/useEntry';

export function ZarvikMallSplashScreen() {
  const { hasFailed, tryAgain } = useEntry();
  return (
    <View style={styles.screen}>
      <Image source={MallImages.newSplashImage} style={styles.picture} resizeMode="contain" aria-hidden />
      {hasFailed && (
        <View style={styles.failure}>
          <Text>{'Unable to connect to server. '}</Text>
          <Button kind="text" label=" Try again" onPress={tryAgain} />
        </View>
      )}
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
  failure: { alignItems: 'center', marginTop: 24 },
});
