import { useRef, useState } from 'react';
import { useLater } from '@/common/hooks/useLater';
import { usePinUpdate } from '@/common/places/usePinUpdate';
import { ZARVIK_QUOTATION_GRAPHQL_CLIENT } from '@/graphql/clients';
import { onError } from '@/graphql/errorHandlers';
import { GET_PLACE_BY_LOCATION } from '@/graphql/quotation/places';
import { useRequest } from '@/graphql/useRequest';
import type { Coordinates } from '@/platform/map';
import { type Stop, setStop } from '../../shared/model/bookingState';

/** A point whose place was asked for with "Update Location", and isn't known yet. */
interface LookUp {
  location: Coordinates;
  /** There while the request is on its way. */
  sent?: Promise<void>;
  failed?: boolean;
}

/** Moves the pick-up or the destination to the place under a map's pin. */
export function usePinnedStop(stop: Stop) {
  const update = usePinUpdate();
  const pause = useLater();
  const underPin = useRef<Coordinates>(undefined);
  const open = useRef<LookUp>(undefined);
  const [waiting, setWaiting] = useState(false);

  const [ask, asking] = useRequest(GET_PLACE_BY_LOCATION, {
    client: ZARVIK_QUOTATION_GRAPHQL_CLIENT,
    onCompleted({ getPlaceByLocation }) {
      open.current = undefined;
      setStop(stop, getPlaceByLocation);
      update.end('done');
    },
    onError(error) {
      open.current &&= { location: open.current.location, failed: true };
      onError(error);
    },
  });

  function send() {
    pause.drop();
    if (open.current) open.current.sent ??= ask({ input: { location: open.current.location } });
    return open.current?.sent;
  }

  return {
    update,
    updating: update.state === 'running',
    waiting,
    onRest({ latitude, longitude }: Coordinates) {
      underPin.current = { latitude, longitude };
      if (open.current?.failed) open.current = undefined;
    },
    onUpdate() {
      if (!underPin.current) return;
      asking.reset();
      open.current = { location: underPin.current };
      update.set('running');
      pause.drop();
      pause.after(1000, send);
    },
    /** Waits for a look-up, or tries a failed one again. False when the stop is still not the one asked for. */
    async settle(): Promise<boolean> {
      if (!open.current) return true;
      setWaiting(true);
      await send();
      setWaiting(false);
      return open.current === undefined;
    },
  };
}

export type PinnedStop = ReturnType<typeof usePinnedStop>;
