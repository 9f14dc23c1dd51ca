import type { Call, Resolvers } from '../service.ts';
import { feed } from '../world/feed.ts';
import type { Person, World } from '../world/index.ts';
import { notify } from '../world/notifications.ts';
import { type Delivery, findDelivery, reach, STEP, seenBy } from './records.ts';

interface Event {
  message: string;
  delivery: Delivery;
  causedBy: Person;
}

export const acceptances = feed<Event>('onDeliveryAccepted');
export const statusChanges = feed<Event>('onDeliveryStatusChange');

const MESSAGES: Record<number, string> = {
  [STEP.scheduled]: 'A rider has accepted your order.',
  [STEP.toSender]: 'Your rider is on the way to the sender.',
  [STEP.pickedUp]: 'Your item has been picked up.',
  [STEP.toRecipient]: 'Your rider is on the way to the recipient.',
  [STEP.delivered]: 'Your item has been delivered.',
  [STEP.cancelled]: 'This order has been cancelled.',
};

/** Moves a delivery to a status and tells everybody who watches it, except the person who moved it. */
export function moveOn({ world, person }: Call, delivery: Delivery, status: number, image?: string) {
  reach(delivery, status, world.clock.date(), image);
  const message = MESSAGES[status]!;
  (status === STEP.scheduled ? acceptances : statusChanges).publish(world, { message, delivery, causedBy: person });
  if (person !== delivery.consumer && status >= STEP.delivered) tellConsumer(world, delivery);
  return delivery;
}

export function tellConsumer(world: World, delivery: Delivery) {
  const title = `Delivery ${delivery.deliveryId}`;
  notify(world, delivery.consumer, { title, body: MESSAGES[delivery.status]!, classification: 'zarvik', delivery });
}

export function listenTo(events: typeof acceptances): Resolvers[string] {
  return ({ input }, { world, person }) => {
    const watched = findDelivery(world, person, input.delivery.id);
    return events.listen(
      world,
      ({ delivery, causedBy }) => delivery === watched && causedBy !== person,
      (event) => ({ ...event, delivery: seenBy(person, event.delivery) }),
    );
  };
}
