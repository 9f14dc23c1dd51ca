import { useEffect, useState } from 'react';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { useAppNavigation } from '@/common/navigation/hooks';
import { type ShowAlert, useAlert } from '@/common/overlay/AlertProvider';
import { CLIENT, ZARVKI_MONO_REPO_CLIENT } from '@/graphql/clients';
import { onErrorAlert } from '@/graphql/errorHandlers';
import { INSU_GET_POLICY_QUOTATION } from '@/graphql/gateway/insurance';
import { GET_DELIVERY_PRICE_AND_DIRECTIONS } from '@/graphql/main/booking';
import { GET_ZARVIK_WALLET_BALANCE } from '@/graphql/main/wallet';
import type { BookingDraft, PricedOrder } from '../model/draft';
import type { ParcelPorts } from '../model/parcelForm';
import type { Pricing } from '../model/pricing';

interface DetailsForm {
  pricing: Pricing;
  open: () => void;
  confirm: () => Promise<PricedOrder | undefined>;
}

/** Connects the form of a parcel or an errand to the services, and leads on to the summary. */
export function useDetailsForm<Draft extends BookingDraft, Form extends DetailsForm>(
  draft: Draft,
  create: (draft: Draft, ports: ParcelPorts) => Form,
) {
  const navigation = useAppNavigation();
  const showAlert = useAlert();
  const [confirming, setConfirming] = useState(false);
  const [form] = useState(() => {
    const alert: ShowAlert = (request) => navigation.isFocused() && showAlert(request);
    return create(draft, { ...REQUESTS, alert, onError: (error) => onErrorAlert({ alert, error }) });
  });
  useEffect(() => form.open(), [form]);

  const confirm = useOneAtATime(async () => {
    setConfirming(true);
    const orderData = await form.confirm();
    setConfirming(false);
    const { hasWallet, walletBalance } = form.pricing.state.get();
    if (orderData && navigation.isFocused())
      navigation.push('DeliverySummary', { orderData, draft, walletBalance: hasWallet ? walletBalance : undefined });
  });

  return { form, confirm, confirming };
}

const REQUESTS: Omit<ParcelPorts, 'alert' | 'onError'> = {
  quote: async (input) =>
    (await CLIENT.request(GET_DELIVERY_PRICE_AND_DIRECTIONS, { input }, 'no-cache')).getDeliveryPriceAndDirections,
  readBalance: async () => (await CLIENT.request(GET_ZARVIK_WALLET_BALANCE, {}, 'just-read')).getZarvikWalletBalance,
  quoteProtection: async (amount) =>
    (await ZARVKI_MONO_REPO_CLIENT.request(INSU_GET_POLICY_QUOTATION, { input: { amount } }, 'just-read'))
      .INSU_getPolicyQuotation,
};
