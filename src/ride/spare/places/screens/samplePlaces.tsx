import { View } from 'react-native';
import { useAppNavigation } from '@/common/navigation/hooks';
import { LocationCard } from '@/common/places/placeCards';
import { Header } from '@/common/presets/superapp/Header';
import { LAYOUT } from '@/ride/shared/components/kit';
import { GoSampleData } from '../model/sampleData';

export const ZarvikGoRecentDestinations = () => (
  <SamplePlaces title="Recent Destinations" samples={GoSampleData.recentDestinations} />
);
export const ZarvikGoFrequentlyUsed = () => (
  <SamplePlaces title="Frequently Used" samples={GoSampleData.frequentlyUsed} />
);

function SamplePlaces({ title, samples }: { title: string; samples: typeof GoSampleData.frequentlyUsed }) {
  const navigation = useAppNavigation();
  return (
    <View style={LAYOUT.screen}>
      <Header navigation={navigation} title={title} />
      {samples.map(({ name, body, ...location }, index) => (
        <LocationCard
          key={name}
          item={{ place: { formattedAddress: body, location, addressBreakdown: { city: name } } }}
          onPress={() => navigation.navigate('ZarvikGoBookingConfirmPickup')}
          lastItem={index === samples.length - 1}
        />
      ))}
    </View>
  );
}
