import { type Delivery, deliveriesOf, STEP } from '../delivery/records.ts';
import { checkOwn } from '../main/profile.ts';
import type { Resolvers } from '../service.ts';
import { stateOf, type World } from '../world/index.ts';
import { quoteProtection } from './protection.ts';

const TIME_TO_CLAIM = 24 * 3_600_000;

interface Ticket {
  id: string;
  referenceNumber: string;
  tuid: string;
}

const createTickets = (): Ticket[] => [];

/** The policies for which somebody has filed a claim. */
export const ticketsOf = (world: World) => stateOf(world, createTickets);

/** From the pick-up until a day after the delivery. */
function isOpenForClaim(world: World, { status, logs }: Delivery): boolean {
  if (status === STEP.delivered) return world.clock.now() - logs.at(-1)!.at.getTime() <= TIME_TO_CLAIM;
  return status === STEP.pickedUp || status === STEP.toRecipient;
}

export const insuranceResolvers: Resolvers = {
  INSU_getPolicyQuotation: ({ input }, { world }) => quoteProtection(world, input.amount),

  INSU_getPolicyStatus({ input }, { world, person }) {
    const delivery = deliveriesOf(world).find(
      (each) => each.consumer === person && each.insuranceReferenceNumber === input.insuranceReferenceNumber,
    );
    if (!delivery) return { success: 0, message: 'There is no such policy.', policyStatus: null };
    if (delivery.status > STEP.delivered)
      return { success: 0, message: 'The policy is cancelled.', policyStatus: 'POLICY_CANCELLED' };
    const isOpen = isOpenForClaim(world, delivery);
    return {
      success: Number(isOpen),
      message: isOpen ? 'A ticket can be filed.' : 'No ticket can be filed now.',
      policyStatus: 'POLICY_ISSUED',
    };
  },

  INSU_getPolicies({ input }, { world, person }) {
    checkOwn(input.tuid, person.id);
    return ticketsOf(world).filter(
      ({ tuid, referenceNumber }) =>
        tuid === person.id && (input.referenceNumber ?? referenceNumber) === referenceNumber,
    );
  },
};
