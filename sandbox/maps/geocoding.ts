import type { Service } from '../service.ts';
import { placeAt } from '../world/places.ts';

/** The web service of the maps' vendor, which the app calls directly. It takes any key. */
export const mapsWeb: Service = {
  routes: {
    'GET /maps/api/geocode/json': ({ latlng = '' }) => {
      const [latitude, longitude] = latlng.split(',').map(Number);
      const place = Number.isFinite(latitude + longitude) && placeAt({ latitude, longitude });
      if (!place) return { status: 'ZERO_RESULTS', results: [] };
      const { city, province, country } = place.addressBreakdown;
      const parts = Object.entries({ locality: city, administrative_area_level_2: province, country });
      const address_components = parts.map(([type, long_name]) => ({ long_name, types: [type] }));
      return { status: 'OK', results: [{ formatted_address: place.formattedAddress, address_components }] };
    },
  },
};
