import { getItem, setItem } from '@/platform/storage';

/** A payment that went to its service and has no answer yet. */
interface OpenPayment {
  /** Who pays what, so that the same payment is known again. */
  purchase: string;
  grant: unknown;
  sentAt: number;
}

const KEY = 'OPEN_PAYMENTS';

/** Later on, somebody who pays the same again means a new payment. */
const REMEMBERED_FOR = 60 * 60_000;

async function read(): Promise<OpenPayment[]> {
  try {
    const payments: OpenPayment[] = JSON.parse((await getItem(KEY)) ?? '[]');
    return payments.filter(({ sentAt }) => Date.now() - sentAt < REMEMBERED_FOR);
  } catch (fault) {
    console.warn('[Payment]', fault);
    return [];
  }
}

/** What was set aside for this purchase, if nobody knows yet whether it was taken. */
export async function findOpen<Grant>(purchase: string): Promise<Grant | undefined> {
  return (await read()).find((payment) => payment.purchase === purchase)?.grant as Grant | undefined;
}

/** Also remembers it when the app is closed. */
export function rememberOpen(purchase: string, grant: unknown): Promise<void> {
  return replace(purchase, [{ purchase, grant, sentAt: Date.now() }]);
}

export function forgetOpen(purchase: string): Promise<void> {
  return replace(purchase, []);
}

async function replace(purchase: string, now: OpenPayment[]) {
  const others = (await read()).filter((payment) => payment.purchase !== purchase);
  await setItem(KEY, JSON.stringify([...others, ...now])).catch((fault) => console.warn('[Payment]', fault));
}
