import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { openHome } from '@/common/navigation/navigationRef';
import { useHardwareBack } from '@/common/navigation/useHardwareBack';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { NoPosition } from '@/common/places/NoPosition';
import { PinMap } from '@/common/places/PinMap';
import { usePhonePosition } from '@/common/places/usePhonePosition';
import { useClassicHeader } from '@/common/presets/classic/useClassicHeader';
import { SuccesOperationAddressModal } from '../components/AddressModals';
import { PinCard } from '../components/PinCard';
import { useConfirmedPlace } from '../hooks/useConfirmedPlace';
import { usePinnedPlace } from '../hooks/usePinnedPlace';

/** A map that the user moves under a pin, to choose a place for the address form or to save their first address. */
export function ZarvikPinLocation() {
  const navigation = useAppNavigation();
  const { initialCoordinates, searchedLocationFromPrevScreen, popTo = 1, ...params } = useParams<'ZarvikPinLocation'>();
  const { region, locating, isRefused, locate } = usePhonePosition(initialCoordinates);
  const searchedPlace = searchedLocationFromPrevScreen?.place.formattedAddress
    ? searchedLocationFromPrevScreen
    : undefined;
  const pin = usePinnedPlace(region, searchedPlace);
  const { result, address } = pin.place;
  const { confirm, isAddressMissing, isSending, isSaved } = useConfirmedPlace(params);

  const goBack = () => navigation.pop(popTo);
  useClassicHeader('Address', goBack);
  useHardwareBack(goBack);

  if (!region) return <NoPosition locating={locating} isRefused={isRefused} onRetry={locate} />;
  return (
    <>
      <PinMap pin={pin} />
      <PinCard
        place={result}
        address={address}
        onAddress={(text) => pin.setPlace({ result, address: text })}
        isAddressMissing={isAddressMissing && !address}
        isLookingUp={pin.isLookingUp}
        buttonLabel={params.buttonLabel ?? 'Confirm'}
        onConfirm={() => pin.confirm((pinnedPlace) => confirm(pinnedPlace, address))}
      />
      <AlertOverlay visible={isSending} />
      <SuccesOperationAddressModal visible={isSaved} operationType="CREATE" onSubmit={openHome} />
    </>
  );
}
