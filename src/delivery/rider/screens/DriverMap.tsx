import { DrawerActions } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Layer } from '@/common/kit/Layer';
import { currentLocation } from '@/common/location';
import { useAppNavigation } from '@/common/navigation/hooks';
import { useWindowInsets } from '@/common/navigation/LowerEdge';
import { BlackButton } from '@/common/presets/classic/widgets';
import { YellowButton } from '@/common/presets/superapp/buttons';
import { COLOR, MAP_DELTA, SIZE } from '@/common/theme/standard';
import { CLIENT } from '@/graphql/clients';
import { PATCH_DRIVER_GO_OFFLINE, PATCH_DRIVER_GO_ONLINE } from '@/graphql/main/rider';
import { type Coordinates, MapView } from '@/platform/map';
import { showToast } from '@/platform/toast';
import { PANEL } from '../../components/Card';
import { Icon } from '../../components/Icon';
import { ProgressLabel } from '../../components/ProgressLabel';
import { positionOf } from '../../model/regions';
import { useRider } from '../hooks/useRider';

/** The rider's surroundings: where a registration ends. */
export function DriverMap() {
  const navigation = useAppNavigation();
  const { top, bottom } = useSafeAreaInsets();
  const [position, setPosition] = useState<Coordinates>();
  const [isWaiting, setWaiting] = useState(false);
  useEffect(() => {
    currentLocation({ showsReverseGeocode: true }).then((found) => found && setPosition(positionOf(found)));
  }, []);

  return (
    <View style={styles.backdrop}>
      {position && <MapView region={{ ...position, ...MAP_DELTA.HIGH }} showsUser />}
      {isWaiting ? (
        <GoOnlineOverlay onDismiss={() => setWaiting(false)} />
      ) : (
        <>
          <View style={[PANEL, styles.menu, { top: top + 12 }]}>
            <Icon
              name="bars"
              size={18}
              accessibilityLabel="Open side menu"
              onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
            />
          </View>
          <View style={[styles.foot, { bottom: bottom + SIZE.MARGIN }]}>
            <BlackButton label="Go Online" onPress={() => setWaiting(true)} />
          </View>
        </>
      )}
    </View>
  );
}

/** Declares the rider online for as long as it is up. */
function GoOnlineOverlay({ onDismiss }: { onDismiss: () => void }) {
  const { driverId } = useRider();
  const { bottom } = useWindowInsets();

  useEffect(() => {
    CLIENT.request(PATCH_DRIVER_GO_ONLINE, { input: { driverId } }).then(
      (answer) => showToast(answer.patchDriverGoOnline),
      log,
    );
  }, [driverId]);

  function goOffline() {
    CLIENT.request(PATCH_DRIVER_GO_OFFLINE, { input: { driverId } }).then(
      (answer) => showToast(answer.patchDriverGoOffline),
      log,
    );
    onDismiss();
  }

  return (
    <Layer visible place="fill" dim={0.75}>
      <View style={styles.waiting}>
        <ProgressLabel label="Waiting for a Delivery Order" />
        <YellowButton label="Go Offline" onPress={goOffline} style={{ marginBottom: bottom }} />
      </View>
    </Layer>
  );
}

const log = (fault: unknown) => console.log('[Rider] Online state:', fault);

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: COLOR.YELLOW },
  menu: { position: 'absolute', left: SIZE.MARGIN, padding: 13, borderRadius: 22 },
  foot: { position: 'absolute', left: SIZE.MARGIN, right: SIZE.MARGIN },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: SIZE.MARGIN, padding: SIZE.MARGIN },
});
