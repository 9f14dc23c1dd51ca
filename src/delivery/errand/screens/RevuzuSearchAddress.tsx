import { ScrollView, View } from 'react-native';
import { NothingFound } from '@/common/kit/NothingFound';
import { SearchLoadingIndicator } from '@/common/kit/Shimmer';
import { useParams } from '@/common/navigation/hooks';
import { PlaceSearchBar } from '@/common/places/PlaceSearchBar';
import { useClassicHeader } from '@/common/presets/classic/useClassicHeader';
import { COLOR } from '@/common/theme/standard';
import { Prediction, SEARCH_BAR, StopForm } from '@/delivery/booking/components/StopForm';
import { type StopFormState, useStopForm } from '@/delivery/booking/hooks/useStopForm';
import { Page } from '@/delivery/components/Page';

/** Asks for a stop of an errand: first the place, which is searched, then the contact. */
export function RevuzuSearchAddress() {
  const { searchPlaceholder, onStopConfirm, ...stop } = useParams<'RevuzuSearchAddress'>();
  useClassicHeader('Address');
  const form = useStopForm({ ...stop, hasOwnToken: true, onConfirm: (confirmed) => onStopConfirm?.(confirmed) });
  const { search, searchText } = form;
  if (!form.isSearching) return <StopForm form={form} pinColor={COLOR.BLACK} />;

  return (
    <Page>
      <View style={SEARCH_BAR}>
        <PlaceSearchBar
          text={searchText}
          placeholder={searchPlaceholder}
          icon={require('@/assets/images/location/DestinationIcon.png')}
          onChangeText={form.changeSearchText}
          onSearch={() => searchText.trim() && search.search(searchText)}
          onClear={() => form.changeSearchText('')}
          autoFocus
          alwaysClearable
        />
      </View>
      {search.searching && <SearchLoadingIndicator />}
      {search.foundNothing ? <NothingFound /> : <ErrandPlaceResults search={search} />}
    </Page>
  );
}

function ErrandPlaceResults({ search }: Pick<StopFormState, 'search'>) {
  return (
    <ScrollView style={{ maxHeight: 254 }} keyboardShouldPersistTaps="handled">
      {search.predictions.map((prediction) => (
        <Prediction key={prediction.placeId} prediction={prediction} hasMarker onPress={search.pick} />
      ))}
    </ScrollView>
  );
}
