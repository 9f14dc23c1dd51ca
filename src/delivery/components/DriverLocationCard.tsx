import { View } from 'react-native';
import { useAppNavigation } from '@/common/navigation/hooks';
import { GET_DRIVER_LOCATION } from '@/graphql/main/rider';
import { useQuery } from '@/graphql/useRequest';
import { positionOf } from '../model/regions';
import { Card } from './Card';
import { RiderMark } from './Icon';
import { MapPreview, PREVIEW_HEIGHT } from './MapPreview';
import { Spinner } from './states';

/** Where the rider was last seen. Nothing for a rider whose position isn't known. */
export function DriverLocationCard({ driver }: { driver: { id: string } }) {
  const navigation = useAppNavigation();
  const { data, loading } = useQuery(GET_DRIVER_LOCATION, { variables: { filter: { driverId: driver.id } } });
  const seen = data?.getDriverLocation;
  if (!loading && !seen) return null;

  return (
    <Card icon="map-marked-alt" title={['Delivery', 'Tracking']}>
      {seen ? (
        <MapPreview
          position={positionOf(seen)}
          marker={<RiderMark />}
          label="Track the rider"
          onPress={() =>
            navigation.push('DeliveryTracking', { data: { latitude: seen.latitude, longitude: seen.longitude } })
          }
        />
      ) : (
        <View style={{ height: PREVIEW_HEIGHT }}>
          <Spinner />
        </View>
      )}
    </Card>
  );
}
