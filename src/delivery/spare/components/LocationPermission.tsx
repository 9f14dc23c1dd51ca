import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTimeout } from '@/common/hooks/useTimeout';
import { StatusView } from '@/common/kit/StatusView';
import { Text } from '@/common/kit/Text';
import { PermissionUtility } from '@/common/location';
import { BlackButton } from '@/common/presets/classic/widgets';
import { COLOR } from '@/common/theme/standard';

/** How long users can read why the app needs the permission, before the phone asks for it. */
const READING_TIME = 600;

/** Covers its screen while the location permission is asked for. */
export function LocationPermission({ onGrant, onDeny }: { onGrant: () => void; onDeny: () => void }) {
  const { width } = useWindowDimensions();
  const [isPromptOpen, setPromptOpen] = useState(false);

  useTimeout(async () => {
    setPromptOpen(true);
    if ((await PermissionUtility.getLocationPermission())?.granted) onGrant();
    else onDeny();
  }, READING_TIME);

  return (
    <View style={styles.layer}>
      <StatusView
        picture={require('@/assets/images/LocationAccess.png')}
        pictureSize={width - 40}
        title="Finding your location."
        message={'Your location will be used as \n the default sender location.'}
      >
        <Text style={styles.hint}>{'You may also proceed now and enter\nthe sender location instead.'}</Text>
      </StatusView>
      {isPromptOpen && <BlackButton label="Proceed" onPress={onDeny} />}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, padding: 20, backgroundColor: COLOR.WHITE },
  hint: { marginTop: 12, textAlign: 'center', color: COLOR.DARK },
});
