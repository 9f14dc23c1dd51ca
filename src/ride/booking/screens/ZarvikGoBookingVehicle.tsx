import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { Header } from '@/common/presets/superapp/Header';
import { BottomBar, LAYOUT, Note, RideButton } from '@/ride/shared/components/kit';
import { withVehicle } from '@/ride/shared/model/vehicles';
import { store } from '@/store';
import { PRICE_NOTE } from '../components/summaryDialogs';
import { VehicleCard } from '../components/VehicleCard';

/** The full list of the quoted vehicles. */
export function ZarvikGoBookingVehicle() {
  const navigation = useAppNavigation();
  const { data, selectVehicle, selectedVehicle } = useParams<'ZarvikGoBookingVehicle'>();
  const [chosenVehicle, setChosenVehicle] = useState(selectedVehicle);

  function select() {
    navigation.goBack();
    if (!chosenVehicle) return;
    selectVehicle(chosenVehicle);
    store.dispatch({
      type: 'SET_ZARVIKGO_TEMP_VEHICLE_LIST',
      payload: withVehicle(store.getState().zarvikGo.tempVehicleArr ?? [], chosenVehicle),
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
            selectedVehicle={chosenVehicle}
            selectVehicle={setChosenVehicle}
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
