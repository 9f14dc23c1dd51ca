import { GET_CITIES_BY_PROVINCES, GET_PROVINCES_BY_REGIONS, GET_REGIONS } from '@/graphql/mall/addresses';
import { useQuery } from '@/graphql/useRequest';
import { MALL_REQUEST_OPTIONS } from '@/ZarvikMall/model/requests';
import type { AddressFields, Level, Place } from '../model/addressForm';

/** Fetches the places for the open picker. `level` is undefined while none is open. */
export function usePlaceList(level: Level | undefined, { region, province }: AddressFields) {
  const regions = useQuery(GET_REGIONS, { ...MALL_REQUEST_OPTIONS, skip: level !== 'region' });
  const provinces = useQuery(GET_PROVINCES_BY_REGIONS, {
    ...MALL_REQUEST_OPTIONS,
    variables: { input: { regCode: region?.code ?? '' } },
    skip: level !== 'province',
  });
  const cities = useQuery(GET_CITIES_BY_PROVINCES, {
    ...MALL_REQUEST_OPTIONS,
    variables: { input: { provCode: province?.code ?? '' } },
    skip: level !== 'city',
  });
  const places: Place[] | undefined =
    regions.data?.getRegions?.map(({ regDesc, regCode }) => ({ label: regDesc, code: regCode })) ??
    provinces.data?.getProvincesByRegion?.data.map(({ provDesc, provCode }) => ({ label: provDesc, code: provCode })) ??
    cities.data?.getCitiesByProvinces?.data.map(({ citymunDesc, citymunCode }) => ({
      label: citymunDesc,
      code: citymunCode,
    }));
  const queries = [regions, provinces, cities];
  return {
    data: places ?? [],
    loading: queries.some(({ loading }) => loading),
    retry: queries.find(({ error }) => error)?.refetch,
  };
}
