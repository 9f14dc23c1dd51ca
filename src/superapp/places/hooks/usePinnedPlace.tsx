import { useRef, useState } from 'react';
import { Text } from '@/common/kit/Text';
import { useZarvikAlert } from '@/common/overlay/ZarvikAlertProvider';
import { usePinUpdate } from '@/common/places/usePinUpdate';
import { ModalCustomDescription } from '@/common/presets/classic/headerOptions';
import { FONT } from '@/common/theme/standard';
import { ZARVIK_MAPS_CLIENT } from '@/graphql/clients';
import { onError } from '@/graphql/errorHandlers';
import { MAPS_GET_PLACE_BY_LOCATION, MAPS_PLACE_LOCATION_ALTER, type PlaceResult } from '@/graphql/maps/places';
import type { RequestError } from '@/graphql/requestError';
import { useRequest } from '@/graphql/useRequest';
import type { Coordinates } from '@/platform/map';

/** The place under the pin and the address line that belongs to it, as far as "Update Location" has taken them. */
export function usePinnedPlace(searched: PlaceResult | undefined) {
  const [place, setPlace] = useState(searched);
  const [address, setAddress] = useState(searched?.place.formattedAddress ?? '');
  const update = usePinUpdate(searched ? 'hidden' : 'offered');
  const alert = useZarvikAlert();

  function fail(error: RequestError) {
    // Whoever has no place yet needs the button to get one.
    update.end(place ? 'hidden' : 'offered');
    onError(error);
  }
  const keepsAddress = useRef(false);
  const [lookUp, { loading: looking }] = useRequest(MAPS_GET_PLACE_BY_LOCATION, {
    client: ZARVIK_MAPS_CLIENT,
    onCompleted({ MAPS_getPlaceByLocation: found }) {
      setPlace(found);
      if (!keepsAddress.current) setAddress(found.place.formattedAddress);
      update.end('done');
    },
    onError: fail,
  });
  const [move, { loading: moving }] = useRequest(MAPS_PLACE_LOCATION_ALTER, {
    client: ZARVIK_MAPS_CLIENT,
    onCompleted({ MAPS_placeLocationAlter: moved }) {
      setPlace(moved);
      update.end('done');
    },
    onError: fail,
  });

  /** Takes the place at the pin. Somebody whose address line is filled is asked whether it stays. */
  function updateTo({ latitude, longitude }: Coordinates) {
    if (!Number.isFinite(latitude)) {
      update.set('hidden');
      const message = 'Please move the pin marker again to get the location.';
      return alert({ imageType: 'failed', title: 'Location not acquired', message });
    }
    const location = { latitude, longitude };
    function lookUpPin(keeps = false) {
      keepsAddress.current = keeps;
      update.set('running');
      lookUp({ input: { location } });
    }
    function movePlace() {
      if (!place) return lookUpPin(true);
      update.set('running');
      move({ input: { placeHash: place.hash, location } });
    }
    if (!address) return lookUpPin();
    alert({
      imageType: 'question',
      title: 'Confirm Address',
      customMessage: () => (
        <ModalCustomDescription>
          <Text>
            Is this a different address from <Text style={{ fontFamily: FONT.BOLD }}>{address}</Text>?
          </Text>
        </ModalCustomDescription>
      ),
      buttonLeftText: 'No',
      onPressButtonLeft: movePlace,
      buttonRightText: 'Yes',
      onPressButtonRight: () => lookUpPin(),
    });
  }

  return { place, address, setAddress, update, updateTo, busy: looking || moving };
}
