import { useEffect, useState } from 'react';
import { useAppNavigation } from '../navigation/hooks';
import { useWait } from '../overlay/processing';
import { createPaymentFlow } from './paymentFlow';
import type { PaymentSettings, PaymentStep } from './types';

/**
 * Lets a screen pay by a service's settings, which are a plain function outside of it: whatever changes goes into
 * `pay(order)`. While it is `busy` the screen shows its overlay, which covers the proof screen too, and no push or link
 * opens anything.
 */
export function usePayment<Order, Grant, Paid>(settings: PaymentSettings<Order, Grant, Paid>) {
  const navigation = useAppNavigation();
  const [step, setStep] = useState<PaymentStep>('idle');
  const [flow] = useState(() => createPaymentFlow(settings, navigation, setStep));
  useEffect(() => {
    flow.setLeft(false);
    return () => flow.setLeft(true);
  }, [flow]);
  useWait(step !== 'idle');
  return { pay: flow.pay, lookAgain: flow.lookAgain, step, busy: step !== 'idle' };
}
