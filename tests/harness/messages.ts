const ADVICE = {
  payment: 'Please check your transactions before you pay again.',
  order: 'Please check your activities before you order again.',
};

/** The app's message if the response to a payment, or to an order in cash, was lost. */
export const unconfirmedMessage = (noun: 'payment' | 'order') =>
  `We can't tell yet whether this ${noun} went through. ${ADVICE[noun]}`;
