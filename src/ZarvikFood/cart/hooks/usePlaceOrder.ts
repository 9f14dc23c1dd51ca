import { useEffect, useRef, useState } from 'react';
import { useLater } from '@/common/hooks/useLater';
import { useAppNavigation } from '@/common/navigation/hooks';
import { usePayment } from '@/common/payment/usePayment';
import { useGetActivities } from '../../hooks/useGetActivities';
import { BREATH } from '../../model/breath';
import { checkoutEntries, forgetCheckout } from '../../model/checkoutEntries';
import { underFoodLoader } from '../../model/foodLoader';
import { ORDER_FILTERS } from '../../model/knownOrders';
import { type Ending, foodPayment } from '../model/foodPayment';
import type { Draft } from '../model/orderInput';
import { MOST_ONGOING } from '../model/paymentRules';
import type { PaymentChoice } from './usePaymentChoice';

interface Checkout {
  draft: Draft;
  choice: PaymentChoice;
  /** Reads the cart and its prices again. */
  readAgain: () => unknown;
  onPlaced: (draft: Draft) => void;
  /** Scrolls to the payment method, and lets it glow if it is refused. */
  pointAtPayment: (isRefused: boolean) => void;
}

/** From the press of "Place Order" to the dialog that ends it. */
export function usePlaceOrder({ draft, choice, readAgain, onPlaced, pointAtPayment }: Checkout) {
  const navigation = useAppNavigation();
  const { after } = useLater();
  const { pay, step } = usePayment(foodPayment);
  const ongoing = useGetActivities(ORDER_FILTERS.ongoing, 50).rows;
  const [ending, setEnding] = useState<Ending>();
  /** From the end of a run until its dialog is closed; after an order, for good. */
  const isEnding = useRef(false);
  /** The last code of which somebody was told that it isn't applied. Once is enough: they may not want it. */
  const toldCode = useRef('');

  const waitsForWallet = step === 'reserving' && draft.byWallet;
  const text = step === 'idle' ? undefined : waitsForWallet ? 'Please Wait' : 'Placing Order';
  useEffect(() => {
    let end: (() => void) | undefined;
    if (text) underFoodLoader(text, () => new Promise<void>((resolve) => (end = resolve)));
    return end;
  }, [text]);

  function onEnd(next: Ending) {
    if (['shortBalance', 'told', 'unknown'].includes(next.kind)) choice.readAccount();
    if (next.kind === 'unknown') return;
    if (next.kind === 'shortBalance') {
      after(BREATH, () => pointAtPayment(false));
      return;
    }
    if (next.kind === 'placed') {
      onPlaced(draft);
      // Now: a push may close the checkout before anybody presses "OK".
      forgetCheckout();
    }
    isEnding.current = true;
    after(BREATH, () => setEnding(next));
  }

  function press() {
    if (isEnding.current) return;
    if (ongoing.length >= MOST_ONGOING) return setEnding({ kind: 'tooMany' });
    if (draft.byWallet ? !choice.isVerified : choice.cashRefusal) return pointAtPayment(true);
    const { code } = checkoutEntries.get();
    if (code.trim() && code !== toldCode.current) {
      toldCode.current = code;
      return setEnding({ kind: 'codeLeft', code });
    }
    pay({ draft, purse: choice.purse, onEnd });
  }

  function close() {
    setEnding(undefined);
    isEnding.current = ending?.kind === 'placed';
    // Not before it was read: an empty cart closes the checkout, with this dialog.
    if (ending?.kind === 'told' || ending?.kind === 'unavailable') readAgain();
    if (ending?.kind !== 'placed') return;
    navigation.replace('ZarvikFoodOrder', { referenceNum: ending.referenceNum, orderStatus: 'p' });
  }

  return { press, ending, close };
}
