import { parse } from '@0no-co/graphql.web';
import { afterEach, expect, test, vi } from 'vitest';
import { GraphQLClient, type GraphQLDocument } from './client';
import { createRequester, type RequestOptions, type RequestState } from './requester';

type Data = { fee: number };
const FEE = parse('query ($amount: Int) { fee(amount: $amount) }') as GraphQLDocument<Data, { amount: number }>;

afterEach(() => vi.unstubAllGlobals());

/** A requester whose server waits with each response until the test sends it. */
function setUp(options: RequestOptions<Data, { amount: number }>) {
  const pendingRequests: ((response: Response) => void)[] = [];
  vi.stubGlobal('fetch', () => new Promise((resolve) => pendingRequests.push(resolve)));
  const client = new GraphQLClient({ endpoint: '/', headers: async () => ({}) });
  const reported: (number | 'error')[] = [];
  const state: RequestState<Data> = { loading: false };
  const requester = createRequester(
    FEE,
    () => ({ ...options, client, onCompleted: ({ fee }) => reported.push(fee), onError: () => reported.push('error') }),
    (change) => Object.assign(state, change),
  );
  /** Sends the request. Returns the function that sends its response: a fee, or an error without one. */
  async function requestFee(amount: number) {
    const index = pendingRequests.length;
    const run = requester.run({ amount });
    await vi.waitUntil(() => pendingRequests[index], { interval: 1 });
    return async (fee?: number) => {
      pendingRequests[index]!(Response.json({ data: { fee } }, { status: fee ? 200 : 502 }));
      await run;
    };
  }
  return { requestFee, reported, state, ignorePending: requester.ignorePending };
}

test.each([
  { latestRunOnly: false, expected: [20, 10, 'error'] },
  { latestRunOnly: true, expected: [20] },
])(
  'late responses are never shown, nor reported with latestRunOnly ($latestRunOnly)',
  async ({ latestRunOnly, expected }) => {
    const { requestFee, reported, state } = setUp({ latestRunOnly });
    const [failFirst, respondToSecond, respondToThird] = [
      await requestFee(1),
      await requestFee(100),
      await requestFee(200),
    ];
    await respondToThird(20);
    await respondToSecond(10);
    await failFirst();
    expect(reported).toEqual(expected);
    expect(state).toEqual({ loading: false, data: { fee: 20 } });
  },
);

test('cache-and-network reports the cached data for the same variables first, then the new data', async () => {
  const { requestFee, reported, state } = setUp({ policy: 'cache-and-network' });
  await (await requestFee(100))(10);
  await (await requestFee(200))(20);
  const respond = await requestFee(100);
  expect(state).toEqual({ loading: true, data: { fee: 10 } });
  await respond(11);
  expect(reported).toEqual([10, 20, 10, 11]);
});

test('an ignored run calls no callbacks, but the next run does', async () => {
  const { requestFee, reported, ignorePending } = setUp({});
  const respondToIgnored = await requestFee(100);
  ignorePending();
  await respondToIgnored(10);
  await (await requestFee(200))(20);
  expect(reported).toEqual([20]);
});
