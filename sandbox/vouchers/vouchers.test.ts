import { afterEach, beforeEach, expect, test } from 'vitest';
import { ask } from '../ask.ts';
import { type Sandbox, startSandbox } from '../server.ts';
import { personByMobile, signIn } from '../world/people.ts';

const RECORD = '{ id code discountValue collectCount voucherWallet { remaining total } }';
const LIST = `query ($input: GetVouchersInput!) { getVouchers(input: $input) ${RECORD} }`;
const SEARCH = `query ($input: GetSearchVoucherInput) { getSearchVoucher(input: $input) ${RECORD} }`;
const ENTERPRISE = `query ($input: GetEnterpriseVoucherInput!) { getEnterpriseVoucher(input: $input) ${RECORD} }`;
const COLLECT = 'mutation ($input: PostCollectVoucherInput) { postCollectVoucher(input: $input) { remaining total } }';
const INVITED = 'mutation ($input: PatchGoReferralUserIdInput!) { patchGoReferralUserId(input: $input) { message } }';

let sandbox: Sandbox;
let token: string;
beforeEach(async () => {
  sandbox = await startSandbox();
  token = signIn(sandbox.world, personByMobile(sandbox.world, '+639170000005')!);
});
afterEach(() => sandbox.close());

const send = (query: string, input: Record<string, unknown>) => ask(sandbox, '/vouchers/graphql', query, input, token);
const rides = async () => (await send(LIST, { service: 'GO' })).data!.getVouchers;
const held = async () => (await rides()).filter(({ voucherWallet }: any) => voucherWallet).map(({ code }: any) => code);

test('a voucher is claimed once, as long as there are some left', async () => {
  const [first] = await rides();
  expect(await held()).toEqual([]);
  expect((await send(COLLECT, { voucherId: first.id })).data!.postCollectVoucher).toEqual({ remaining: 5, total: 5 });
  expect(await held()).toEqual([first.code]);
  expect((await send(COLLECT, { voucherId: first.id })).errors![0]!.message).toMatch(/already claimed/);
  const { id } = (await rides()).find(({ code }: any) => code === 'RAINYDAY');
  expect((await send(COLLECT, { voucherId: id })).errors![0]!.message).toMatch(/fully claimed/);
});

test.each([
  ['payday', ['PAYDAY100']],
  ['LIHIM6', []],
  ['lihim60', ['LIHIM60']],
  ['ZARVIKBIZ', []],
  ['PADALA30', []],
])('searching %s finds %j', async (search, codes) => {
  const found = (await send(SEARCH, { search })).data!.getSearchVoucher;
  expect(found.map(({ code }: any) => code)).toEqual(codes);
});

test('a company voucher needs its code and a fare that is high enough', async () => {
  const look = (minSpend: number) => send(ENTERPRISE, { service: 'GO', code: 'ZARVIKBIZ', minSpend });
  expect((await look(199)).errors![0]!.message).toMatch(/at least ₱200/);
  expect((await look(200)).data!.getEnterpriseVoucher.discountValue).toBe(150);
});

test("a rider's code brings the welcome voucher, once", async () => {
  const use = (code: string) =>
    ask(sandbox, '/main/graphql', INVITED, { goReferralDriverUserId: code }, token).then(({ errors }) => errors);
  expect(await use('nobody')).toMatchObject([{ message: 'Invalid driver referral code.' }]);
  expect(await use('rico07')).toBeUndefined();
  expect(await held()).toContain('WELCOME');
  expect(await use('RICO07')).toMatchObject([{ message: 'You have already used a driver referral code.' }]);
});
