import { ZARVIK_WALLET_GRAPHQL_CLIENT } from '@/graphql/clients';
import type { RequestError } from '@/graphql/requestError';
import { useRequest } from '@/graphql/useRequest';
import { GET_VERIFY_MPIN, PATCH_MPIN_CODE, PATCH_PIN_CODE, VERIFY_PIN_CODE } from '@/graphql/wallet/pins';
import { deviceName, getDeviceId, platformLetter } from '@/platform/device';
import type { PinType } from '../model/pinRules';

interface Outcome {
  onCompleted: () => void;
  onError: (error: RequestError) => void;
}

const sending = { client: ZARVIK_WALLET_GRAPHQL_CLIENT, policy: 'no-cache' } as const;

/** Asks the wallet service whether a PIN is the right one. */
export function useCheckPin(type: PinType, outcome: Outcome) {
  const [checkTpin, tpin] = useRequest(VERIFY_PIN_CODE, { ...sending, ...outcome });
  const [checkMpin, mpin] = useRequest(GET_VERIFY_MPIN, { ...sending, ...outcome });
  const check = (digits: string) =>
    type === 'TPIN' ? checkTpin({ input: { pinCode: digits } }) : checkMpin({ input: { mpinCode: digits } });
  return [check, tpin.loading || mpin.loading] as const;
}

interface NewPin {
  pinCode: string;
  /** What allows the change: the PIN until now, empty when there was none, or else a code from a message. */
  current?: string;
  otp?: string;
}

/** Stores a new PIN, with the phone that it was made on. */
export function useSavePin(type: PinType, outcome: Outcome) {
  const [saveTpin, tpin] = useRequest(PATCH_PIN_CODE, { ...sending, ...outcome });
  const [saveMpin, mpin] = useRequest(PATCH_MPIN_CODE, { ...sending, ...outcome });
  async function save({ pinCode, current = '', otp }: NewPin) {
    const deviceType = platformLetter === 'I' ? 'IOS' : 'Android';
    const input = { pinCode, deviceType, deviceName, deviceId: await getDeviceId() };
    if (type === 'TPIN') await saveTpin({ input: otp ? { ...input, otp } : { ...input, oldTPIN: current } });
    else await saveMpin({ input: otp ? { ...input, otp } : { ...input, oldMPIN: current } });
  }
  return [save, tpin.loading || mpin.loading] as const;
}
