import { ZARVIK_GO_GRAPHQL_CLIENT } from '@/graphql/clients';
import { mayBeDone, RequestError, toRequestError } from '@/graphql/requestError';
import { GET_TRIP_FARE, type TripFare } from '@/graphql/ride/payments';

/** The choices that decide a fare. */
export interface Choice {
  vehicleTypeRateHash: string;
  voucherHash?: string;
}

/** There is a fare for this ride, but none with this voucher. */
export class VoucherRefused extends RequestError {}

async function ask(input: Choice): Promise<TripFare> {
  return (await ZARVIK_GO_GRAPHQL_CLIENT.request(GET_TRIP_FARE, { input }, 'no-cache')).getTripFare;
}

export async function askForFare(choice: Choice): Promise<TripFare> {
  const { voucherHash, ...withoutVoucher } = choice;
  try {
    return await ask(choice);
  } catch (fault) {
    if (!voucherHash || mayBeDone(fault)) throw fault;
    const isVouchersFault = await ask(withoutVoucher).then(
      () => true,
      () => false,
    );
    throw isVouchersFault ? new VoucherRefused(toRequestError(fault)) : fault;
  }
}
