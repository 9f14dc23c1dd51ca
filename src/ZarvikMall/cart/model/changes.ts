import { atSignOut } from '@/utils/sessionLife';
import { cartFailure } from '../../model/cartRow';
import { readCustomer } from '../../model/customer';
import { ApiCall, isRefused } from '../../model/rest';
import { type Cart, idOf, type MallCartLine } from './cart';

const QUIET_TIME = 500;

/** The waiting changes, by product. A reload removes the rows of the cart, but these must still be sent. */
const waiting = new Map<string, ReturnType<typeof setTimeout>>();

/**
 * The last change that was sent for each product. The next one waits for it, or an older quantity could arrive last.
 */
const writes = new Map<string, ReturnType<typeof ApiCall>>();

interface Entered {
  quantity: number;
  /** The last quantity that the server is known to have. */
  former: number;
  /** How the request to save it has ended. */
  end?: 'saved' | 'refused' | 'lost';
}

/** The quantities on this screen that the server may not have yet, by product. */
const entered = new Map<string, Entered>();

/** The products whose quantity on the server may differ from what the customer wants. */
export const unsavedProducts = () => [...entered].filter(([, { end }]) => end !== 'saved').map(([id]) => id);

/** Call this when a reading of the cart begins. The result puts newer quantities from this phone into what was read. */
export function beginReading() {
  const ended = [...entered.values()].filter(({ end }) => end);

  function quantityOf(line: MallCartLine): number {
    const entry = entered.get(idOf(line));
    if (!entry) return line.quantity;
    // A change that was lost on its way is still wanted, unless the row has changed since.
    const isLost = entry.end === 'lost' && line.quantity === entry.former;
    if (isLost || !ended.includes(entry)) return entry.quantity;
    entered.delete(idOf(line));
    return line.quantity;
  }

  return (groups: Cart['groups']): Cart['groups'] => {
    const ids = groups.flatMap(({ data }) => data.map(idOf));
    for (const id of entered.keys()) if (!ids.includes(id)) entered.delete(id);
    return groups.map(({ shop, data }) => ({
      shop,
      data: data.map((line) => ({ ...line, quantity: quantityOf(line) })),
    }));
  };
}

atSignOut(() => {
  for (const timer of waiting.values()) clearTimeout(timer);
  waiting.clear();
  writes.clear();
  entered.clear();
});

function write(endpoint: string, line: MallCartLine, fields: object) {
  const { shopid } = line;
  const written = Promise.resolve(writes.get(idOf(line))).then(async () =>
    ApiCall(endpoint, { userid: (await readCustomer())?.userId, shopid, branchid: 0, ...fields }),
  );
  writes.set(idOf(line), written);
  return written;
}

/**
 * Saves the quantity once the presses have stopped. If it was refused, the next reading shows the server's. If it was
 * lost, it stays on this phone and is ordered as it shows, but it isn't sent again.
 */
export function saveQuantity(line: MallCartLine, quantity: number) {
  const id = idOf(line);
  clearTimeout(waiting.get(id));
  const entry: Entered = { quantity, former: entered.get(id)?.former ?? line.quantity };
  entered.set(id, entry);
  const timer = setTimeout(async () => {
    const result = await write('insert_cart', line, { productid: line.product.Id, quantity });
    entry.end = result.responseData ? 'saved' : isRefused(result) ? 'refused' : 'lost';
    // Somebody may have pressed again meanwhile.
    const newest = entered.get(id);
    if (newest && result.responseData) newest.former = quantity;
  }, QUIET_TIME);
  waiting.set(id, timer);
}

/** Removes the lines one after the other. Gives the message about the first failure. */
export async function removeLines(lines: MallCartLine[]): Promise<string | undefined> {
  let failure: string | undefined;
  for (const line of lines) {
    // A waiting change of the quantity would bring the line back.
    clearTimeout(waiting.get(idOf(line)));
    entered.delete(idOf(line));
    const result = await write('remove_cart', line, { productid: [line.product.Id] });
    failure ??= await cartFailure(result, line.product.Id, 0);
  }
  return failure;
}
