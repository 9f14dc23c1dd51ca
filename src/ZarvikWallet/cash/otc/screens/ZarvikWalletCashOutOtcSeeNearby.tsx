import { useContext, useEffect, useState } from 'react';
import { useParams } from '@/common/navigation/hooks';
import { PolicyNote } from '@/common/presets/wallet/PolicyNote';
import { useWalletHeader } from '@/common/presets/wallet/useWalletHeader';
import { WebContent } from '@/common/web/WebContent';
import { MAP_SEARCH_ORIGIN } from '@/environment';
import { CheckIdleState, CheckIdleStateContext } from '@/ZarvikWallet/foundation/components/CheckIdleState';
import { locationPermission } from '../model/locationPermission';
import { outletMapPath } from '../model/partners';

export function ZarvikWalletCashOutOtcSeeNearby() {
  const { description } = useParams<'ZarvikWalletCashOutOtcSeeNearby'>();
  useWalletHeader({ title: `Nearby ${description}` });
  return (
    <CheckIdleState>
      <PolicyNote
        note1="Access to the nearby cash-out outlet map requires mobile data. Data charges may apply here. Also, ensure that your Location Services is set to High Accuracy mode."
        isFullWidth
      />
      <OutletMap description={description} />
    </CheckIdleState>
  );
}

function OutletMap({ description }: { description: string }) {
  const { resetIdleActivity } = useContext(CheckIdleStateContext);
  const [path, setPath] = useState(outletMapPath(description));
  useEffect(() => {
    locationPermission().then((position) => position && setPath(outletMapPath(description, position)));
  }, [description]);
  return <WebContent title="Outlets" source={{ uri: MAP_SEARCH_ORIGIN + path }} onActivity={resetIdleActivity} />;
}
