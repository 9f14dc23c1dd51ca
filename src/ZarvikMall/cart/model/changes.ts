import { atSignOut } from '@/utils/sessionLife';
import { cartFailure } from '../../model/cartRow';
import { readCustomer } from '../../model/customer';
import { ApiCall } from '../../model/rest';
import { idOf, type MallCartLine } from './cart';

const QUIET_TIME = 500;

/** By product. They belong to no row, since a reload takes the rows away and the write must still go out. */
const waiting = new Map<string, ReturnType<typeof setTimeout>>();

/** The last write of each product. The next one waits for it, or on a slow line the older quantity could come last. */
const writes = new Map<string, ReturnType<typeof ApiCall>>();

/** The quantities that show here, and that the cart on the server may not have yet. */
const unsaved = new Map<string, number>();

/** The products for which the cart on the server says nothing about what is wanted. */
export const unsavedProducts = () => [...unsaved.keys()];

atSignOut(() => {
  for (const timer of waiting.values()) clearTimeout(timer);
  waiting.clear();
  writes.clear();
  unsaved.clear();
});

function write(endpoint: string, line: MallCartLine, fields: object) {
  const { shopid } = line;
  const written = Promise.resolve(writes.get(idOf(line))).then(async () =>
    ApiCall(endpoint, { userid: (await readCustomer())?.userId, shopid, branchid: 0, ...fields }),
  );
  writes.set(idOf(line), written);
  return written;
}

/** Tells the server once the presses have stopped. The next load shows what became of it. */
export function saveQuantity(line: MallCartLine, quantity: number) {
  const id = idOf(line);
  clearTimeout(waiting.get(id));
  unsaved.set(id, quantity);
  const timer = setTimeout(async () => {
    const { responseData } = await write('insert_cart', line, { productid: line.product.Id, quantity });
    if (responseData && unsaved.get(id) === quantity) unsaved.delete(id);
  }, QUIET_TIME);
  waiting.set(id, timer);
}

/** One after the other. Gives what to say about the first that failed. */
export async function removeLines(lines: MallCartLine[]): Promise<string | undefined> {
  let failure: string | undefined;
  for (const line of lines) {
    // It would bring the line back.
    clearTimeout(waiting.get(idOf(line)));
    const result = await write('remove_cart', line, { productid: [line.product.Id] });
    failure ??= await cartFailure(result, line.product.Id, 0);
  }
  return failure;
}
