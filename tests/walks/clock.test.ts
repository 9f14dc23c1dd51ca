import { expect, test } from 'vitest';
import { ordersOf } from '../../sandbox/food/orders.ts';
import { ON_A_RIDE } from '../../sandbox/ride/people.ts';
import { dayInManila, daysAgo } from '../../sandbox/world/dates.ts';
import { openApp } from '../harness/app.ts';
import { enterBills, fillInElectricBill } from '../harness/billsLoad.ts';
import { chooseMotorcycle } from '../harness/delivery.ts';
import { enterFood } from '../harness/food.ts';
import { unconfirmedMessage } from '../harness/messages.ts';
import { MARIA, personOf, requestsFor } from '../harness/sandbox.ts';
import { closePrompt, enterPin, fillIn, openRoute, passTimeUntil, press, see, tap } from '../harness/steps.ts';

const HOUR = 3_600_000;
const OFFSETS_IN_HOURS = [
  ['an hour ahead', HOUR],
  ['an hour behind', -HOUR],
] as const;
const OFFSETS_IN_DAYS = [
  ['two days ahead', 48 * HOUR],
  ['two days behind', -48 * HOUR],
] as const;

test.each(OFFSETS_IN_DAYS)(
  'if the clock of the phone is %s, a parcel for tomorrow is still picked up tomorrow',
  async (_, clockOffset) => {
    const { page, sandbox } = await openApp({ as: MARIA, clockOffset });
    await openRoute(page, 'ZarvikDeliveryHome', {});
    await press(page, /^Pick Up Time/, 'Scheduled');
    await tap(page.getByText('Tomorrow', { exact: true }));
    await press(page, 'Confirm');
    await see(page, 'Tomorrow - Anytime');
    await press(page, /^Office/);
    await fillIn(page, { 'Contact Person': 'Jose Ramos', "Contact Person's Number": '9170000005' });
    await press(page, 'Confirm Information');
    await chooseMotorcycle(page);
    await press(page, 'Confirm Delivery Information', 'Book Now');
    await closePrompt(page, 'Booking Confirmed');
    const scheduledFrom = `${dayInManila(daysAgo(-1))} 23:59:59`;
    expect(requestsFor(sandbox, 'postDelivery')[0]?.variables.input).toMatchObject({ senderStop: { scheduledFrom } });
  },
);

test.each(OFFSETS_IN_HOURS)(
  'if the clock of the phone is %s, the arrival time of the driver is still right',
  async (_, clockOffset) => {
    const { page } = await openApp({
      as: ON_A_RIDE,
      clockOffset,
      prepareSandbox: ({ world }) => world.clock.hold(),
    });
    await press(page, 'Go');
    await passTimeUntil(page, 'Your driver is on the way');
    await see(page, /^[23] mins$/);
  },
);

test('if the clock of the phone is an hour ahead, a meal in preparation is not shown as late', async () => {
  const mobile = '9170000065';
  const { page, sandbox } = await openApp({ as: mobile, clockOffset: HOUR });
  await enterFood(page);
  const order = ordersOf(sandbox.world, personOf(sandbox, mobile)).find(({ reached }) => reached.driverFound);
  await openRoute(page, 'ZarvikFoodOrder', { referenceNum: order?.reference });
  await see(page, '15 - 45 minutes');
});

test('the app warns about an unconfirmed payment even if the clock of the phone is then set two days ahead', async () => {
  const { page, sandbox } = await openApp({ as: MARIA });
  await enterBills(page);
  await fillInElectricBill(page, '100');
  await press(page, 'Next', 'Confirm');
  sandbox.next('postBillsTransaction', 'crash');
  await enterPin(page, '123456');
  await closePrompt(page, unconfirmedMessage('payment'));
  await page.clock.setSystemTime(Date.now() + 48 * HOUR);
  await page.reload();
  await press(page, 'Bills');
  await passTimeUntil(page, 'Favorite Billers');
  await fillInElectricBill(page, '100');
  await press(page, 'Next', 'Confirm');
  await closePrompt(page, 'Your last payment of ₱115.00 may have gone through.', 'Cancel');
});
