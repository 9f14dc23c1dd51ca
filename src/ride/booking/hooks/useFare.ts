import { useCallback, useEffect, useState } from 'react';
import { ZARVIK_GO_GRAPHQL_CLIENT } from '@/graphql/clients';
import type { VehicleTypeRate } from '@/graphql/quotation/quotation';
import { toRequestError } from '@/graphql/requestError';
import { GET_TRIP_FARE } from '@/graphql/ride/payments';
import { changeDetails } from '../../shared/model/bookingState';
import { tellFailure } from '../../shared/model/rideErrors';
import { createFareKeeper } from '../model/fareKeeper';

/** Prices the ride whenever the vehicle or the voucher changes, and stores the fare in the booking's details. */
export function useFare(vehicle: VehicleTypeRate | undefined, voucherHash: string | undefined) {
  const [loading, setLoading] = useState(true);
  const [keeper] = useState(() =>
    createFareKeeper(
      async (input) => (await ZARVIK_GO_GRAPHQL_CLIENT.request(GET_TRIP_FARE, { input }, 'no-cache')).getTripFare,
      {
        show(rate) {
          setLoading(!rate);
          if (rate) changeDetails({ rate });
        },
        fail: (fault) => tellFailure(toRequestError(fault)),
      },
    ),
  );

  const refresh = useCallback(() => {
    if (!vehicle) return;
    changeDetails({ vehicleType: vehicle.vehicleType });
    keeper.price({ vehicleTypeRateHash: vehicle.hash, voucherHash });
  }, [keeper, vehicle, voucherHash]);

  useEffect(() => {
    refresh();
    return keeper.drop;
  }, [refresh, keeper]);

  return { loading, refresh, settled: keeper.settled };
}

export type Fare = ReturnType<typeof useFare>;
