import { LostConnection, type RequestError } from '@/graphql/requestError';
import { pesoText } from '@/utils/amounts';
import { showHistoriesFromTop } from '../lists/historyTop';
import { openPrompt, openZarvikAlert } from '../overlay/requests';
import { doubtFigures } from '../wallet/knownFigures';
import type { Payment } from './types';

// What the flow says by itself, in the same words for every service. All else is told by the service's own settings.

type Told = Pick<Payment<never, never>, 'amount' | 'noun' | 'onUnknown' | 'takesMoney'>;

export const LOST_CONNECTION = 'No Internet Connection';
const NOT_CONFIRMED = { payment: 'Payment Not Confirmed', order: 'Order Not Confirmed' };

/** An order in cash takes no money, so it is in no transaction. */
const checkFirst = (noun: Told['noun']) =>
  noun === 'order'
    ? 'Please check your activities before you order again.'
    : 'Please check your transactions before you pay again.';

/** Its title names the connection only where that was lost: a service can also break at work. */
export function unknownWords({ noun = 'payment' }: Pick<Told, 'noun'>, error?: RequestError) {
  return {
    title: error?.networkError instanceof LostConnection ? LOST_CONNECTION : NOT_CONFIRMED[noun],
    message: `We can't tell yet whether this ${noun} went through. ${checkFirst(noun)}`,
  };
}

export function tellUnknown(payment: Told, error?: RequestError) {
  doubtFigures();
  showHistoriesFromTop();
  payment.onUnknown?.();
  openPrompt.set({
    type: 'warning',
    ...unknownWords(payment, error),
    event: 'ZARVIKBILLSLOAD',
    isAboutMoney: true,
  });
}

/** Somebody can tell now. */
export function takeBackUnknown(payment: Told) {
  if (openPrompt.get()?.message === unknownWords(payment).message) openPrompt.set(null);
}

export function askPayAnyway({ amount, noun = 'payment' }: Told, payAnyway: () => void) {
  showHistoriesFromTop();
  openZarvikAlert.set({
    imageType: 'warning',
    message: `Your last ${noun} of ${pesoText(amount)} may have gone through. ${checkFirst(noun)}`,
    buttonLeftText: 'Cancel',
    buttonRightText: 'Pay Anyway',
    onPressButtonRight: payAnyway,
  });
}

/** In place of a receipt, when the session has ended meanwhile and all screens are about to close. */
export function tellTaken({ amount, noun, takesMoney }: Told) {
  if (takesMoney === false) return;
  const words =
    noun === 'order'
      ? { title: 'Order Received', message: `You can find your order of ${pesoText(amount)} in your activities.` }
      : {
          title: 'Payment Received',
          message: `You can find your payment of ${pesoText(amount)} in your transactions.`,
        };
  openPrompt.set({ type: 'success', ...words, event: 'ZARVIKBILLSLOAD', isAboutMoney: true });
}
