import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { Header } from '@/common/presets/superapp/Header';
import { store } from '@/store';
import { BottomBar, LAYOUT, Note, RideButton } from '../../shared/components/kit';
import { withVehicle } from '../../shared/model/vehicles';
import { PRICE_NOTE } from '../components/summaryDialogs';
import { VehicleCard } from '../components/VehicleCard';

/** Every vehicle that was quoted. */
export function ZarvikGoBookingVehicle() {
  const navigation = useAppNavigation();
  const { data, selectVehicle, selectedVehicle } = useParams<'ZarvikGoBookingVehicle'>();
  const [choice, setChoice] = useState(selectedVehicle);

  function select() {
    navigation.goBack();
    if (!choice) return;
    selectVehicle(choice);
    store.dispatch({
      type: 'SET_ZARVIKGO_TEMP_VEHICLE_LIST',
      payload: withVehicle(store.getState().zarvikGo.tempVehicleArr ?? [], choice),
    });
  }

  return (
    <View style={LAYOUT.screen}>
      <Header navigation={navigation} title="Select Vehicle" />
      <Note text={PRICE_NOTE} />
      <ScrollView contentContainerStyle={styles.list}>
        {data.vehicleTypeRates.map((vehicle) => (
          <VehicleCard
            key={vehicle.hash}
            type="isFromSeeAll"
            data={vehicle}
            selectedVehicle={choice}
            selectVehicle={setChoice}
          />
        ))}
      </ScrollView>
      <BottomBar>
        <RideButton label="Select Vehicle" onPress={select} />
      </BottomBar>
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 8, padding: 16 } });
