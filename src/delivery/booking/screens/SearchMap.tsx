import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Shimmer } from '@/common/kit/Shimmer';
import { Text } from '@/common/kit/Text';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { PinMap } from '@/common/places/PinMap';
import { usePinUpdate } from '@/common/places/usePinUpdate';
import { useClassicHeader } from '@/common/presets/classic/useClassicHeader';
import { YellowButton } from '@/common/presets/superapp/buttons';
import { MAP_DELTA } from '@/common/theme/standard';
import { REVERSE_GEOCODE } from '@/graphql/main/places';
import { useRequest } from '@/graphql/useRequest';
import type { Region } from '@/platform/map';
import { showToast } from '@/platform/toast';
import { PANEL } from '../../components/Card';
import { Page } from '../../components/Page';
import { positionOf } from '../../model/position';
import { Footer } from '../components/Footer';
import { type DraftStop, movedTo } from '../model/draft';

/** Moves a stop under a pin. A new position only counts once its address was looked up. */
export function SearchMap() {
  const navigation = useAppNavigation();
  const { data, setData } = useParams<'SearchMap'>();
  useClassicHeader('Search Map');
  const [pinned, setPinned] = useState<DraftStop>(data);
  const underPin = useRef<Region>(data);
  const update = usePinUpdate();

  // Position and address both belong to the region that was asked for, wherever the map is by the time of the answer.
  const [lookUp, { loading }] = useRequest(REVERSE_GEOCODE, {
    newestOnly: true,
    onCompleted: ({ getGoogleGeocodeReverse: { formattedAddress } }, asked) => {
      setPinned((stop) => movedTo(stop, { ...asked!.input.coordinates, formattedAddress }));
      update.end('done');
    },
    onError: () => {
      showToast('We could not find an address here.');
      update.end('offered');
    },
  });

  function updateLocation() {
    update.set('running');
    lookUp({ input: { coordinates: positionOf(underPin.current) } });
  }

  function confirm() {
    setData?.({ ...pinned, ...MAP_DELTA.HIGH });
    navigation.pop();
  }

  return (
    <Page>
      <PinMap
        region={data}
        update={update}
        onRest={(region) => {
          underPin.current = region;
        }}
        onUpdate={updateLocation}
      />
      <View style={[PANEL, styles.address]}>
        {loading ? <Shimmer /> : <Text style={styles.text}>{pinned.formattedAddress}</Text>}
      </View>
      <Footer>
        <YellowButton label="Confirm Location" onPress={confirm} />
      </Footer>
    </Page>
  );
}

const styles = StyleSheet.create({
  address: { position: 'absolute', top: 12, left: 12, right: 12, minHeight: 50, justifyContent: 'center', padding: 12 },
  text: { fontSize: 14, lineHeight: 19 },
});
