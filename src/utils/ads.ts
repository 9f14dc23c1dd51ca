import { Platform } from 'react-native';
import ENVIRONMENT from '@/environment';

/** The places that can show a banner, with their names in the ad unit keys of `environment.ts`. */
const PLACEMENTS = {
  BILLS_RECEIPT: 'Bills_Receipt',
  DELIVERY_DETAILS: 'Delivery_Details',
  FOOD_ORDER_STATUS: 'Food_Order_Status',
  LOAD_RECEIPT: 'Load_Receipt',
  WALLET_RECEIPT: 'Wallet_Receipt',
  GO_DETAILS: 'Go_Details',
  LOAD_DETAILS: 'Load_Details',
  BILLS_DETAILS: 'Bills_Details',
  SUPERAPP_ADS: 'Superapp_Ads',
  SUPERAPP_PROMOS: 'Superapp_Promos',
  SUPERAPP_MENU: 'Superapp_Menu',
  REVUZU_LANDING: 'Revuzu_Landing',
  WALLET_LANDING: 'Wallet_Landing',
  BILLS_LANDING: 'Bills_Landing',
  GO_ONGOING: 'Go_Ongoing',
  INSURANCE_DETAILS: 'Insurance_Details',
} as const;

export type AdsPlacement = keyof typeof PLACEMENTS;

export const AdsPlacementOptions = Object.fromEntries(Object.keys(PLACEMENTS).map((key) => [key, key])) as {
  [Key in AdsPlacement]: Key;
};

export function getAdsUnitId({ adsPlacement }: { adsPlacement: AdsPlacement }): string | undefined {
  return ENVIRONMENT[`${Platform.OS === 'ios' ? 'IOS' : 'ANDROID'}_${PLACEMENTS[adsPlacement]}`];
}
