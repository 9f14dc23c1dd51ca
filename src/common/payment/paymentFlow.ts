import { type RequestError, toRequestError } from '@/graphql/requestError';
import { findOpen, forgetOpen, rememberOpen } from './openPayments';

export interface Payment<Grant, Receipt> {
  /** Who pays what. After a lost answer the same purchase is known by it again, on whichever screen. */
  purchase: string;
  /** Asks the service to set the money aside. */
  reserve: () => Promise<Grant>;
  /** Opens the PIN screen, which hands every accepted PIN to `give`. */
  askProof: (grant: Grant, give: (proof: string) => Promise<void>) => void;
  /** Takes the money that was set aside, with the PIN or code as proof. */
  commit: (grant: Grant, proof: string) => Promise<Receipt>;
  onPaid: (receipt: Receipt, grant: Grant) => void;
  onReserveFailed: (error: RequestError) => void;
  onCommitFailed: (error: RequestError) => void;
  onBusy?: (busy: boolean) => void;
}

/** Whether nobody can say if the money was taken: the answer got lost, or the service broke while it worked. */
function isLeftOpen({ networkError, graphQLErrors: [refusal] }: RequestError): boolean {
  return Boolean(networkError) || !refusal || refusal.code === 'INTERNAL_SERVER_ERROR';
}

const REFUSED_PERSON = [
  'INVALIDTPIN',
  'INVALIDOTP',
  'VALIDATORMAXREQUEST',
  'OTPMAXREQUEST',
  'FORBIDDEN',
  'UNAUTHENTICATED',
];

/** Whether it was the PIN or the person that was refused, which says nothing about an earlier try. */
function isAboutPerson({ graphQLErrors: [refusal] }: RequestError): boolean {
  return REFUSED_PERSON.includes(String(refusal?.payload?.code ?? refusal?.code));
}

/**
 * One payment from "Confirm" to the receipt, for every service that takes money from the wallet.
 *
 * Money is set aside once however often somebody taps, and taken once for each PIN that they enter. When the
 * answer to that is lost, nobody here knows whether it was taken. Whoever then pays the same again, even after
 * filling in the form anew or restarting the app, sends the same grant again, so that the service can tell a
 * second try from a second payment.
 */
export function createPaymentFlow<Grant, Receipt>(payment: () => Payment<Grant, Receipt>) {
  let step: 'idle' | 'reserving' | 'proof' | 'committing' = 'idle';
  let proofOpen = false;
  let left = false;

  function goTo(next: typeof step) {
    step = next;
    payment().onBusy?.(next === 'reserving' || next === 'committing');
  }

  async function pay() {
    if (step !== 'idle') return;
    goTo('reserving');
    let grant: Grant;
    try {
      grant = (await findOpen<Grant>(payment().purchase)) ?? (await payment().reserve());
    } catch (fault) {
      goTo('idle');
      if (!left) payment().onReserveFailed(toRequestError(fault));
      return;
    }
    if (left) return;
    goTo('proof');
    proofOpen = true;
    payment().askProof(grant, (proof) => prove(grant, proof));
  }

  async function prove(grant: Grant, proof: string) {
    if (step !== 'proof') return;
    goTo('committing');
    const { purchase } = payment();
    const isSecondTry = (await findOpen(purchase)) !== undefined;
    // Before it is sent, since the app may be closed before the answer comes.
    await rememberOpen(purchase, grant);
    let receipt: Receipt;
    try {
      receipt = await payment().commit(grant, proof);
    } catch (fault) {
      const error = toRequestError(fault);
      if (!isLeftOpen(error) && !(isSecondTry && isAboutPerson(error))) await forgetOpen(purchase);
      goTo(proofOpen ? 'proof' : 'idle');
      payment().onCommitFailed(error);
      return;
    }
    await forgetOpen(purchase);
    goTo('idle');
    payment().onPaid(receipt, grant);
  }

  /** The paying screen is in front again, so the PIN screen is gone. */
  function proofClosed() {
    proofOpen = false;
    if (step === 'proof') goTo('idle');
  }

  /** The paying screen is gone: nobody is asked for a PIN any more. How a payment under way ends is still told. */
  function leave() {
    left = true;
  }

  return { pay, proofClosed, leave };
}
