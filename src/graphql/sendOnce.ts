import { toRequestError } from './requestError';

/**
 * For something that a service takes only once, in as many tries as somebody makes. A try whose answer was lost may
 * have arrived: `lookUp` then gives what it would have answered, or nothing when the service hasn't got it.
 */
export function sendOnce<Args extends unknown[], Result>(
  send: (...args: Args) => Promise<Result>,
  lookUp: (...args: NoInfer<Args>) => Promise<Result | undefined>,
) {
  let mayHaveArrived = false;
  const arrived = async (args: Args) => (mayHaveArrived ? lookUp(...args).catch(() => undefined) : undefined);

  return async (...args: Args): Promise<Result> => {
    const earlier = await arrived(args);
    if (earlier !== undefined) return earlier;
    try {
      return await send(...args);
    } catch (fault) {
      mayHaveArrived ||= Boolean(toRequestError(fault).networkError);
      const result = await arrived(args);
      if (result === undefined) throw fault;
      return result;
    }
  };
}
