import { useEffect, useEffectEvent, useState } from 'react';
import { ZARVIK_FOOD_GRAPHQL_CLIENT as client } from '@/graphql/clients';
import type { TemporaryCartItem } from '@/graphql/food/cart';
import {
  type AutoShipping,
  GET_AUTO_SHIPPING,
  GET_PAYMENT_METHOD_VALIDATION,
  GET_SHIPPING_FEE,
  type ShippingFee,
} from '@/graphql/food/vouchers';
import type { RequestError } from '@/graphql/requestError';
import { useRequest } from '@/graphql/useRequest';
import { autoShippingInput, shippingFeeInput } from '../model/deliveryInputs';
import { foodLoader } from '../model/foodLoader';
import { heldVouchers, holdVouchers, vouchersToValidate, withAutomaticVouchers } from '../model/vouchers';
import { useFoodLocation } from './useFoodStore';

/** Takes the vouchers that the service grants by itself, and gives the typed ones that are left to check. */
function takeAutomaticVouchers(answer: AutoShipping) {
  const held = heldVouchers();
  const changed = withAutomaticVouchers(held, answer);
  if (changed) holdVouchers(changed);
  return vouchersToValidate(held);
}

/** A screen may be waiting under the loader for the chain's end. */
const endsChain = (step: string) => (fault: RequestError) => {
  console.log(step, fault);
  foodLoader.endWait();
};

/**
 * Prices a delivery, then asks for the automatic vouchers, then checks the typed ones against the payment method.
 * All that starts anew with each new list of lines, place, service type and payment method.
 */
export function useGetDeliveryFee(
  serviceType: string,
  cartItems: readonly TemporaryCartItem[] | undefined,
  subtotal: number,
  paymentMethod: string,
) {
  const location = useFoodLocation();
  const [state, setState] = useState<Partial<ShippingFee>>({});
  const first = cartItems?.[0];

  const [validate, validation] = useRequest(GET_PAYMENT_METHOD_VALIDATION, {
    client,
    newestOnly: true,
    onCompleted: ({ getPaymentValidation: { success, message, voucher } }) => {
      if (success && message === 'Available vouchers') holdVouchers(voucher ?? []);
    },
    onError: (fault) => console.log('getPaymentValidation', fault),
  });

  const [askForVouchers, automatic] = useRequest(GET_AUTO_SHIPPING, {
    client,
    newestOnly: true,
    onCompleted: ({ getAutoShipping }) => {
      const typed = takeAutomaticVouchers(getAutoShipping);
      foodLoader.release();
      if (typed) validate({ input: { paymentMethod, ...typed } });
    },
    onError: endsChain('getAutoShipping'),
  });

  const [askForFee, fee] = useRequest(GET_SHIPPING_FEE, {
    client,
    policy: 'cache-and-network',
    onCompleted: ({ getShippingFee }) => {
      setState(getShippingFee);
      if (!first) return;
      askForVouchers({ input: autoShippingInput(cartItems, { subtotal, fee: getShippingFee.price, paymentMethod }) });
    },
    onError: endsChain('getDeliveryFee'),
  });

  function askAnew() {
    for (const step of [fee, automatic, validation]) step.reset();
    if (serviceType !== 'Delivery' || !first) return foodLoader.endWait();
    askForFee({ input: shippingFeeInput(first, location) });
  }
  const start = useEffectEvent(askAnew);
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are what the fee depends on
  useEffect(() => {
    start();
  }, [cartItems, location, serviceType, paymentMethod]);

  return { state, loading: validation.loading, error: fee.error, retry: askAnew };
}

/** The chain's voucher steps alone, for a screen that prices no delivery. */
export function useGetPaymentMethodValidation(paymentMethod: string) {
  const [validate, { data, loading }] = useRequest(GET_PAYMENT_METHOD_VALIDATION, {
    client,
    policy: 'cache-and-network',
    newestOnly: true,
    onCompleted: ({ getPaymentValidation }) => holdVouchers(getPaymentValidation.voucher ?? []),
  });
  const [askForVouchers] = useRequest(GET_AUTO_SHIPPING, {
    client,
    newestOnly: true,
    onCompleted: ({ getAutoShipping }) =>
      validate({
        input: { paymentMethod, shippingvouchers: [], vouchers: [], ...takeAutomaticVouchers(getAutoShipping) },
      }),
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each method is checked anew
  useEffect(() => {
    askForVouchers();
  }, [paymentMethod]);

  const answer = data?.getPaymentValidation;
  return { activeVouchers: answer?.voucher ?? [], voucherError: answer?.message ?? '', loading };
}
