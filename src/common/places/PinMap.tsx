import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { MapView, type Region } from '@/platform/map';
import { Text } from '../kit/Text';
import { ThrottledOpacity } from '../presets/superapp/touchables';
import { SUPER_APP_THEME } from '../theme/superApp';
import { BouncingCircles } from './BouncingCircles';
import type { PinUpdate } from './usePinUpdate';

const { COLOR, FONT_FAMILY, SHADOW } = SUPER_APP_THEME;

interface PinMapProps {
  /** Where the map opens; later values don't move it. */
  region: Region;
  update: PinUpdate;
  /** The map came to rest with this region under the pin. */
  onRest: (region: Region) => void;
  /** "Update Location" was pressed. Whoever looks the place up moves `update` on. */
  onUpdate: () => void;
  /** How long further presses are dropped after one, in milliseconds. */
  delay?: number;
  pin?: ImageSourcePropType;
  pinSize?: number;
}

/** A map that moves under a pin in its middle. Only a press of its button takes the place under the pin. */
export function PinMap({ region, update, onRest, onUpdate, delay = 4000, pin, pinSize = 48 }: PinMapProps) {
  function rest(resting: Region) {
    onRest(resting);
    update.set('offered');
  }

  return (
    <View style={styles.map}>
      <MapView region={region} onPanStart={() => update.set('hidden')} onRest={rest} />
      <View style={styles.middle}>
        {update.state !== 'hidden' && (
          <ThrottledOpacity
            delay={delay}
            disabled={update.state !== 'offered'}
            onPress={onUpdate}
            style={[styles.button, { marginBottom: pinSize + 8 }]}
          >
            {update.state === 'running' ? (
              <BouncingCircles />
            ) : (
              <Text style={styles.label}>{update.state === 'done' ? 'Updated!' : 'Update Location'}</Text>
            )}
          </ThrottledOpacity>
        )}
        <Image
          source={pin ?? require('@/assets/images/location/Pin.png')}
          style={[styles.pin, { width: pinSize, height: pinSize }]}
          resizeMode="contain"
          aria-hidden
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1, overflow: 'hidden' },
  // Ends in the middle of the map, so that the pin stands with its point there.
  middle: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: '50%',
    alignItems: 'center',
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  pin: { position: 'absolute', bottom: 0, pointerEvents: 'none' },
  button: {
    minWidth: 150,
    height: 44,
    paddingHorizontal: 18,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.ORANGE,
    ...SHADOW,
  },
  label: { fontFamily: FONT_FAMILY.BOLD, fontSize: 14, color: COLOR.WHITE },
});
