import { expect, test } from 'vitest';
import type { SessionUser } from '@/graphql/auth/session';
import { store } from '@/store';
import type { AppNavigation } from '../navigation/types';
import { answerPrompt, openZarvikAlert } from '../overlay/requests';
import { createPaymentFlow } from './paymentFlow';
import type { Payment } from './types';

const navigation = { getParent() {}, getState: () => ({ routes: [] }) } as unknown as AppNavigation;

test.each([
  ['while the next one is sent', true],
  ['after the next one', false],
])('an order that was paid over and arrives %s leaves that one in doubt', async (when, isInTime) => {
  const arrived: string[] = [];
  const told: string[] = [];
  let sent = 0;
  const order: Payment<null, string> = {
    service: 'food',
    amount: 100_00,
    terms: 'adobo',
    proof: 'none',
    hasId: false,
    reserve: async () => null,
    async commit() {
      sent += 1;
      throw new TypeError('The network is gone');
    },
    lookUp: async () => arrived.shift(),
    onPaid: (reference) => told.push(reference),
    onReserveFailed() {},
    onRefused() {},
  };
  store.dispatch({ type: 'CREATE_SESSION', payload: { user: { id: `hungry ${when}` } as SessionUser } });
  const openCheckout = () =>
    createPaymentFlow(
      () => order,
      navigation,
      () => {},
    );

  const { pay } = openCheckout();
  await pay(undefined);
  await pay(undefined);
  answerPrompt();
  const payAnyway = openZarvikAlert.get()?.onPressButtonRight;
  openZarvikAlert.set(null);
  if (isInTime) arrived.push('the first');
  await (payAnyway as () => Promise<void>)();
  expect(sent).toBe(2);

  if (!isInTime) {
    arrived.push('the first');
    await pay(undefined);
  }
  expect(told).toEqual(['the first']);
  answerPrompt();
  await openCheckout().pay(undefined);
  expect([openZarvikAlert.get()?.buttonRightText, sent]).toEqual(['Pay Anyway', 2]);
});
