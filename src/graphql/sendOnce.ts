import { mayBeDone, RequestError, toRequestError } from './requestError';

/** A refusal because of a former entry: its answer was lost, and it stands at the service. The form is at its end. */
export class FormerEntryStands extends RequestError {}

/**
 * For something that a service takes only once, in as many tries as somebody makes. A try whose answer was lost may
 * have arrived: `lookUp` then gives what it would have answered, or nothing when the service hasn't got it. It is only
 * asked about an entry that was sent before; what stands at the service after somebody changed the entry may be the
 * former one, and a refusal then says so (`FormerEntryStands`). `rest` is what may differ from try to try, such as a code.
 */
export function sendOnce<Entry, Rest extends unknown[], Result>(
  send: (entry: Entry, ...rest: Rest) => Promise<Result>,
  lookUp: (entry: NoInfer<Entry>) => Promise<Result | undefined>,
) {
  const unanswered = new Map<string, Entry>();

  async function find(entry: Entry) {
    if (!unanswered.has(keyOf(entry))) return undefined;
    try {
      return await lookUp(entry);
    } catch (fault) {
      if (mayBeDone(fault)) throw fault;
      return undefined;
    }
  }

  async function hasFormer(present: Entry) {
    for (const [key, entry] of unanswered) {
      if (key !== keyOf(present) && (await find(entry).catch(() => undefined)) !== undefined) return true;
    }
    return false;
  }

  return async (entry: Entry, ...rest: Rest): Promise<Result> => {
    // When the look-up gets no answer either, nobody knows, and nothing is sent a second time.
    let result = await find(entry);
    if (result === undefined) {
      try {
        result = await send(entry, ...rest);
      } catch (fault) {
        if (mayBeDone(fault)) unanswered.set(keyOf(entry), entry);
        result = await find(entry).catch(() => undefined);
        if (result === undefined) {
          if (mayBeDone(fault) || !(await hasFormer(entry))) throw fault;
          throw new FormerEntryStands({ graphQLErrors: toRequestError(fault).graphQLErrors });
        }
      }
    }
    unanswered.clear();
    return result;
  };
}

const keyOf = (entry: unknown) => JSON.stringify(entry) ?? '';
