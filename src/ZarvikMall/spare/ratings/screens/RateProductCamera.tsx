import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ShutterCamera } from '@/common/kit/ShutterCamera';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { showToast } from '@/platform/toast';
import { HeaderBack } from '@/ZarvikMall/components';

export function ZarvikMallRateProductCamera() {
  const navigation = useAppNavigation();
  const { top } = useSafeAreaInsets();
  const { setImage } = useParams<'ZarvikMallRateProductCamera'>();
  return (
    <>
      <ShutterCamera
        flash
        onPicture={(picture) => {
          setImage?.(picture);
          navigation.goBack();
        }}
        onFailure={() => showToast('Something went wrong with taking a picture.')}
      />
      <View style={[styles.back, { top }]}>
        <HeaderBack />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  back: { position: 'absolute', left: 4 },
});
