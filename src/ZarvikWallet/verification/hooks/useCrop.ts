import { useRef } from 'react';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import type { CropperHandle } from '@/common/kit/Cropper';
import { useAppNavigation } from '@/common/navigation/hooks';
import { Alert } from '@/platform/alert';
import type { KycPicture } from '../model/pictures';

/** `confirm` crops the picture in `cropper` and passes it on, unless the screen has lost focus meanwhile. */
export function useCrop(onCropped: (picture: KycPicture) => void) {
  const navigation = useAppNavigation();
  const cropper = useRef<CropperHandle>(null);
  const confirm = useOneAtATime(async () => {
    const picture = await cropper.current?.crop().catch(() => undefined);
    if (!cropper.current || !navigation.isFocused()) return;
    if (picture) onCropped(picture);
    else Alert.alert('', 'Sorry, we cannot process this image. Please select another one.');
  });
  return { cropper, confirm };
}
