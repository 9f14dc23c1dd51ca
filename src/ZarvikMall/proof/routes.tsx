import { routeGroup } from '@/common/navigation/routeGroup';
import type { Key } from '@/graphql/mall/tada';
import type { Reserved } from '../model/walletBridge';

export interface MallOTPParams {
  /** The reserved charge. `pin_type` is "TPIN" or "OTP". */
  data: { request_id: Key; pin_type: string };
  /** What "Resend" reserves anew. */
  grandTotal: number;
  /** Only for "payment" does a right code go to `onSuccess`. */
  transaction?: string;
  /** After "Resend" the order has to name the new reservation, which comes with the code. */
  onSuccess: (code: string, renewed?: Reserved) => void;
  /** These three open it locked. */
  error?: boolean;
  errorCode?: string;
  lockMessage?: string;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZarvikMallOTP: MallOTPParams;
    }
  }
}

export const ProofRoutes = routeGroup(() => import('./screens'), { ZarvikMallOTP: { options: { animation: 'none' } } });
