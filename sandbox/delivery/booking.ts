import { checkOwn } from '../main/profile.ts';
import type { Resolvers } from '../service.ts';
import { type Person, stateOf } from '../world/index.ts';
import { ledgerOf, toCentavos, toPesos, type Validator, validatorFor } from '../world/ledger.ts';
import { SMS_CODE } from '../world/people.ts';
import { issuePlace, kilometres, placeAt } from '../world/places.ts';
import { accountOf, TRIES } from '../world/walletAccounts.ts';
import { type Quotation, quotationOf } from './quotations.ts';
import { type BookedFields, deliveriesOf, placeDelivery, walletAmount, walletWording } from './records.ts';
import { refused } from './wording.ts';

interface Charge {
  owner: Person;
  validator: Validator;
  misses: number;
  /** The code that confirmed it. */
  confirmedBy?: string;
}

const createCharges = () => new Map<string, Charge>();
const BOOKED = { message: 'Your booking has been placed.' };

export const bookingResolvers: Resolvers = {
  getZarvikWalletBalance(_, { world, person }) {
    if (!person.walletAccountId) return { hasWallet: false, balance: 0 };
    return { hasWallet: true, balance: toPesos(ledgerOf(world).balance(accountOf(world, person))) };
  },

  getDeliveryRecentRecipients(_, { world, person }) {
    const stops = deliveriesOf(world)
      .filter(({ consumer, description }) => consumer === person && !description)
      .map(({ recipientStop }) => recipientStop);
    return stops
      .filter((stop, index) => index === stops.findIndex((other) => other.formattedAddress === stop.formattedAddress))
      .slice(0, 5)
      .map((stop) => ({
        ...stop,
        hashedPlace: issuePlace({ ...placeAt(stop)!, formattedAddress: stop.formattedAddress }),
      }));
  },

  postDeliveryRequestTakeMoney({ input }, { world, person }) {
    const amount = toCentavos(input.amount);
    const booking = { service: 'zarvik', title: 'Delivery', phrase: 'Delivery', details: {}, amount };
    const { id, validator } = ledgerOf(world).reserve(accountOf(world, person), booking, validatorFor(amount));
    stateOf(world, createCharges).set(id, { owner: person, validator, misses: 0 });
    return { message: `Please enter your ${validator}.`, requestTakeMoneyId: id, validator };
  },

  /** Takes no money yet. The booking does. */
  postDeliveryVerifyRequestTakeMoney({ input }, { world, person }) {
    const { requestTakeMoneyId: id, tpin: TPIN, otp: OTP } = input;
    const charge = stateOf(world, createCharges).get(id);
    if (charge?.owner !== person) throw refused('This payment was not found. Please start again.');
    const account = accountOf(world, person);
    const [entered, expected] = charge.validator === 'TPIN' ? [TPIN, account.tpin.value] : [OTP, SMS_CODE];

    if (entered !== charge.confirmedBy) {
      if (entered !== expected) charge.misses += 1;
      if (charge.misses >= TRIES) throw refused('You have reached the maximum number of attempts. Please start again.');
      if (entered !== expected)
        throw refused(`Incorrect ${charge.validator}. ${TRIES - charge.misses} of ${TRIES} attempts left.`);
      ledgerOf(world).prove(account, { id, TPIN, OTP });
      charge.confirmedBy = entered;
    }
    return { message: 'Your payment is confirmed.' };
  },

  postDelivery({ input }, { world, person }) {
    checkOwn(input.consumerId, person.consumer.id);
    const quotation = quotationOf(world, person, input.hash);
    if (quotation.isBooked) return BOOKED;
    checkStops(input, quotation);

    if (input.paymentMethod === 'ZARVIKWALLET') {
      const payment = { id: input.requestTakeMoneyId, amount: walletAmount(quotation), terms: input.hash };
      ledgerOf(world).take(accountOf(world, person), payment, (entry) => {
        const delivery = placeDelivery(world, person, quotation, input);
        delivery.payment = Object.assign(entry, walletWording(delivery));
      });
    } else {
      placeDelivery(world, person, quotation, input);
    }
    quotation.isBooked = true;
    return BOOKED;
  },
};

function checkStops({ senderStop, recipientStop: [recipient] }: BookedFields, { origin, destination }: Quotation) {
  if (!recipient || kilometres(senderStop, origin) > 0 || kilometres(recipient, destination) > 0) {
    throw refused('This price is for another route. Please go back and confirm again.');
  }
}
