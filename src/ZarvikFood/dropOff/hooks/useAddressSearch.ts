import { useEffect, useState } from 'react';
import { useDebounce } from '@/common/hooks/useDebounce';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { MAIN_SERVICE } from '@/common/places/placeServices';
import { usePlaceSearch } from '@/common/places/usePlaceSearch';
import { storeDefaultOf } from '@/common/session/session';
import { PREF_GET_SAVED_ADDRESSES, type SavedAddress } from '@/graphql/address/savedAddresses';
import { ZARVIK_ADDRESS_CLIENT } from '@/graphql/clients';
import { onError } from '@/graphql/errorHandlers';
import { useQuery } from '@/graphql/useRequest';
import { store } from '@/store';
import { useFoodLocation } from '../../hooks/useFoodStore';
import { restoreUserLocation } from '../../model/location';
import { defaultReceiver, plainText } from '../../model/receiver';
import { type RecentPlace, readRecentPlaces, recordRecentPlace } from '../model/recentPlaces';

interface Chosen {
  /** Only saved addresses have an id, a landmark and a contact. */
  id?: string;
  landmark?: string | null;
  contactDetails?: SavedAddress['contactDetails'];
  place: { location: { latitude?: number; longitude?: number }; formattedAddress?: string };
}

/** The place search, which gets a new token after each answer. */
const PLACES: typeof MAIN_SERVICE = {
  ...MAIN_SERVICE,
  async suggest(text, token) {
    const predictions = await MAIN_SERVICE.suggest(text, token);
    store.dispatch({ type: 'SET_SEARCH_SESSION_TOKEN' });
    return predictions;
  },
};

/** Every way to choose a place leads to the map, which replaces this screen. */
export function useAddressSearch() {
  const navigation = useAppNavigation();
  const { isCart, cartRefetch } = useParams<'ZarvikFoodAddressDetails'>();
  const { address, savedAddressId, savedLandmark, ...location } = useFoodLocation();
  const [text, setText] = useState('');
  /** The text that was last submitted. */
  const [pickUpAddress, setPickUpAddress] = useState('');
  const [isDue, setDue] = useState(false);
  const [recent, setRecent] = useState<RecentPlace[]>([]);
  const saved = useQuery(PREF_GET_SAVED_ADDRESSES, {
    client: ZARVIK_ADDRESS_CLIENT,
    async onCompleted({ prefGetSavedAddresses }) {
      // First, because a new default address lets the page below restore the place again, from what was saved.
      await restoreUserLocation(prefGetSavedAddresses);
      storeDefaultOf(prefGetSavedAddresses);
    },
    onError,
  });
  useEffect(() => {
    readRecentPlaces().then(setRecent);
  }, []);

  function choose({ id, landmark, contactDetails, place: { location, formattedAddress } }: Chosen) {
    const { fullname, mobile_no } = contactDetails ?? {};
    const savedContact =
      fullname && mobile_no
        ? { contactPerson: plainText(fullname), contactPersonNumber: mobile_no }
        : defaultReceiver(store.getState().zarvikFood.customerInfo);
    navigation.replace('ZarvikFoodMapSearch', {
      coordinates: location,
      address: formattedAddress,
      savedAddressId: id,
      savedLandmark: plainText(landmark ?? ''),
      savedContact: id ? savedContact : undefined,
      isCart,
      cartRefetch,
    });
  }

  const places = usePlaceSearch(PLACES, {
    onFound: ({ location, addressBreakdown }, { formattedAddress }) => {
      const found = { place: { location, formattedAddress, addressBreakdown } };
      recordRecentPlace(found);
      choose(found);
    },
    onError,
  });

  const schedule = useDebounce(() => {
    setDue(false);
    if (text) places.search(text);
  }, 800);

  const loading = isDue || places.searching;

  function type(typed: string) {
    setText(typed);
    places.clear();
  }

  return {
    text,
    type,
    submit() {
      // The same text is searched again only if there are no results to choose from.
      if (text === pickUpAddress && places.predictions.length > 0) return;
      setPickUpAddress(text);
      setDue(true);
      schedule();
    },
    clear() {
      type('');
      setPickUpAddress('');
    },
    /** Whether the list shows search results, and not the known places. */
    hasSearched: pickUpAddress !== '' && (loading || places.foundNothing || places.predictions.length > 0),
    loading,
    predictions: places.predictions,
    pick: places.pick,
    recent,
    saved: saved.data?.prefGetSavedAddresses ?? [],
    readSaved: saved.refetch,
    choose,
    seeAll: () => navigation.push('ZarvikSavedLocations', { getAddressObj: choose }),
    selectViaMap: () =>
      choose({ id: savedAddressId, landmark: savedLandmark, place: { location, formattedAddress: address } }),
  };
}
