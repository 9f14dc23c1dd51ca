import { linesOf } from '../../../sandbox/food/cart.ts';
import { allOrders } from '../../../sandbox/food/orders.ts';
import type { Person, World } from '../../../sandbox/world/index.ts';
import type { CartAudit, CartLine } from './cartAudit.ts';
import { type Dish, nameOf, type Sender } from './foodApp.ts';

type SandboxLine = ReturnType<typeof linesOf>[number];

const toCartLine = (line: SandboxLine): CartLine => ({ id: line.id, dish: nameOf(line), pieces: line.quantity });

/** The user's cart in the sandbox. Records in the audit how it changes without a press that the app waits for. */
export class SandboxCart {
  readonly lines: SandboxLine[];
  private readonly orders: ReturnType<typeof allOrders>;
  /** The ids of the lines in each order, by the order's reference. */
  private readonly orderedLines = new Map<string, number[]>();
  /** The ids of the lines whose order the app has shown as placed. */
  private readonly placedLines = new Set<number>();
  /** Far above the line ids that the sandbox has used in earlier runs. */
  private lastLineId = 1_000_000;

  constructor(
    world: World,
    person: Person,
    private readonly audit: CartAudit,
    private readonly log: (event: string) => void,
  ) {
    this.lines = linesOf(world, person);
    this.orders = allOrders(world);
    // All runs share one sandbox.
    this.lines.length = 0;
    this.orders.length = 0;
  }

  /** Returns the current version of a line, which the app may not have loaded yet. */
  getLine(id: number): CartLine | undefined {
    const line = this.lines.find((each) => each.id === id);
    return line && toCartLine(line);
  }

  /** Call this when the app shows an order as placed. Returns the ids of its lines, which the app no longer shows. */
  markPlaced(reference: string): number[] {
    const ids = this.orderedLines.get(reference) ?? [];
    for (const id of ids) this.placedLines.add(id);
    return ids;
  }

  /** Processes a request, and records its order. If it arrives late, also records its changes to the cart. */
  processRequest = async (sender: Sender | undefined, work: () => Promise<void>, isAwaited: boolean) => {
    const [previousLines, previousOrderCount] = [this.getVisibleLines(), this.orders.length];
    await work();
    if (this.orders.length > previousOrderCount) {
      this.log('  (it is ordered)');
      this.orderedLines.set(this.orders.at(-1)!.reference, sender?.orderedLines ?? []);
    }
    if (!isAwaited && sender?.changesCart) this.recordLateChanges(previousLines, this.getVisibleLines());
  };

  /** The lines that the app should show. */
  private getVisibleLines = () => this.lines.filter(({ id }) => !this.placedLines.has(id));

  private recordLateChanges(previousLines: SandboxLine[], currentLines: SandboxLine[]) {
    const removedLines = previousLines.filter((line) => !currentLines.includes(line));
    const writtenLines = currentLines.filter((line) => !previousLines.includes(line));
    const piecesOf = (lines: SandboxLine[], name: string) =>
      lines.reduce((sum, line) => sum + (nameOf(line) === name ? line.quantity : 0), 0);
    const differences = [...removedLines, ...writtenLines]
      .map(nameOf)
      .map((name) => [name, piecesOf(currentLines, name) - piecesOf(previousLines, name)] as const);
    if (differences.length === 0) return;
    this.log(`  (late: ${differences.join('; ')})`);
    this.audit.recordLateArrival(Object.fromEntries(differences), writtenLines.map(toCartLine));
  }

  /** Adds a dish as another phone would, and returns the id of its line. */
  add(dish: Dish, pieces: number): number {
    const { lines } = this;
    const index = lines.findIndex((line) => nameOf(line) === nameOf(dish) && !this.placedLines.has(line.id));
    const line = lines[index] ?? { ...dish, id: ++this.lastLineId, quantity: 0 };
    lines[index < 0 ? lines.length : index] = { ...line, quantity: line.quantity + pieces };
    this.log(`Another phone adds ${pieces} ${nameOf(dish)} (${line.id})`);
    return line.id;
  }
}
