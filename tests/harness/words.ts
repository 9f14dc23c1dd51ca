const FIRST = {
  payment: 'Please check your transactions before you pay again.',
  order: 'Please check your activities before you order again.',
};

/** What people read when the answer about their payment, or about an order to be paid in cash, was lost. */
export const lostAnswer = (noun: 'payment' | 'order') =>
  `We can't tell yet whether this ${noun} went through. ${FIRST[noun]}`;
