import { useEffect, useState } from 'react';
import { useShared } from '@/common/hooks/sharedValue';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { useAppNavigation } from '@/common/navigation/hooks';
import { type ShowAlert, useAlert } from '@/common/overlay/AlertProvider';
import { CLIENT, ZARVKI_MONO_REPO_CLIENT } from '@/graphql/clients';
import { onErrorAlert } from '@/graphql/errorHandlers';
import { INSU_GET_POLICY_QUOTATION } from '@/graphql/gateway/insurance';
import { GET_DELIVERY_PRICE_AND_DIRECTIONS } from '@/graphql/main/booking';
import { GET_ZARVIK_WALLET_BALANCE } from '@/graphql/main/wallet';
import type { PricedOrder } from '../model/draft';
import type { ParcelPorts } from '../model/parcelForm';
import type { Pricing } from '../model/pricing';

interface DetailsForm {
  pricing: Pricing;
  open: () => void;
  confirm: () => Promise<PricedOrder | undefined>;
}

/** Connects the form of a parcel or an errand to the services, and leads on to the summary. */
export function useDetailsForm<Form extends DetailsForm>(create: (ports: ParcelPorts) => Form) {
  const navigation = useAppNavigation();
  const showAlert = useAlert();
  const [confirming, setConfirming] = useState(false);
  const [form] = useState(() => {
    const alert: ShowAlert = (request) => navigation.isFocused() && showAlert(request);
    return create({ ...REQUESTS, alert, onError: (error) => onErrorAlert({ alert, error }) });
  });
  useEffect(() => form.open(), [form]);
  const price = useShared(form.pricing.state);

  const confirm = useOneAtATime(async () => {
    setConfirming(true);
    const orderData = await form.confirm();
    setConfirming(false);
    const { walletBalance } = form.pricing.state.get();
    if (orderData && navigation.isFocused()) navigation.push('DeliverySummary', { orderData, walletBalance });
  });

  return { form, price, confirm, busy: confirming || price.quoting };
}

const REQUESTS: Omit<ParcelPorts, 'alert' | 'onError'> = {
  quote: async (input) =>
    (await CLIENT.request(GET_DELIVERY_PRICE_AND_DIRECTIONS, { input }, 'no-cache')).getDeliveryPriceAndDirections,
  readBalance: async () => (await CLIENT.request(GET_ZARVIK_WALLET_BALANCE)).getZarvikWalletBalance,
  quoteProtection: async (amount) =>
    (await ZARVKI_MONO_REPO_CLIENT.request(INSU_GET_POLICY_QUOTATION, { input: { amount } })).INSU_getPolicyQuotation,
};
