import { routeGroup } from '@/common/navigation/routeGroup';
import { walletHeader } from '@/common/presets/wallet/walletHeader';
import type { KycPicture, Placement } from './model/pictures';

export type SelfieCameraRoute = 'ZarvikWalletSelfieImageCamera' | 'ZarvikWalletSelfieImageWithIDCamera';

interface SelfieCameraParams {
  setImage: (picture: KycPicture) => void;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikWalletVerification: undefined;
      ZarvikWalletValidIDCamera: {
        setImage: (picture: KycPicture, placement: Placement) => void;
        placement: Placement;
        /** Whether the wallet may lock while the camera is open. Only the enterprise application's retakes set this. */
        checkTimeout?: boolean;
      };
      ZarvikWalletSelfieImageCamera: SelfieCameraParams;
      ZarvikWalletSelfieImageWithIDCamera: SelfieCameraParams;
      ZarvikWalletConfirmImage: SelfieCameraParams & {
        imageDetails: { cropAreaWidth: number; cropAreaHeight: number; tempImage: KycPicture };
        screen: { navigateTo: SelfieCameraRoute; screenLabel: string };
        onCallBack: (picture: KycPicture) => void;
      };
      ZarvikWalletUpgradeAccount: undefined;
      ZarvikWalletFullyVerifiedApplication: { doneVcs?: boolean } | undefined;
      ZarvikWalletVideoCallSchedule: undefined;
      ZarvikWalletEnterpriseApplication: undefined;
    }
  }
}

export const VerificationRoutes = routeGroup(() => import('./screens'), {
  // Without this, a swipe would close the wizard without asking whether to discard the entries.
  ZarvikWalletVerification: { options: { ...walletHeader, gestureEnabled: false } },
  ZarvikWalletValidIDCamera: {},
  ZarvikWalletSelfieImageCamera: {},
  ZarvikWalletSelfieImageWithIDCamera: {},
  ZarvikWalletConfirmImage: { options: { ...walletHeader, headerLeft: () => null, headerBackVisible: false } },
  ZarvikWalletUpgradeAccount: { options: walletHeader },
  ZarvikWalletFullyVerifiedApplication: { options: walletHeader },
  ZarvikWalletVideoCallSchedule: { options: walletHeader },
  ZarvikWalletEnterpriseApplication: { options: walletHeader },
});
