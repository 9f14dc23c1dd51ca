import { useLayoutEffect } from 'react';
import { Cropper } from '@/common/kit/Cropper';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { HeaderTitleRevamp } from '@/common/presets/wallet/headers';
import { PhotoCheck } from '../components/camera/PhotoCheck';
import { useCrop } from '../hooks/useCrop';

export function ZarvikWalletConfirmImage() {
  const navigation = useAppNavigation();
  const { imageDetails, setImage, screen, onCallBack } = useParams<'ZarvikWalletConfirmImage'>();
  const { tempImage, cropAreaWidth, cropAreaHeight } = imageDetails;
  const { cropper, confirm } = useCrop(onCallBack);
  useLayoutEffect(() => {
    navigation.setOptions({ headerTitle: () => <HeaderTitleRevamp label={screen.screenLabel} /> });
  }, [navigation, screen.screenLabel]);

  return (
    <PhotoCheck onRetake={() => navigation.replace(screen.navigateTo, { setImage })} onConfirm={confirm}>
      <Cropper ref={cropper} uri={tempImage.uri} width={cropAreaWidth} height={cropAreaHeight} />
    </PhotoCheck>
  );
}
