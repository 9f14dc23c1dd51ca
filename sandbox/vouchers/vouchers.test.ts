import { afterEach, beforeEach, expect, test } from 'vitest';
import { ask } from '../ask.ts';
import { type Sandbox, startSandbox } from '../server.ts';
import { seededPerson, signIn } from '../world/people.ts';

const RECORD = '{ id code discountValue collectCount voucherWallet { remaining total } }';
const LIST = `query ($input: GetVouchersInput!) { getVouchers(input: $input) ${RECORD} }`;
const SEARCH = `query ($input: GetSearchVoucherInput) { getSearchVoucher(input: $input) ${RECORD} }`;
const ENTERPRISE = `query ($input: GetEnterpriseVoucherInput!) { getEnterpriseVoucher(input: $input) ${RECORD} }`;
const COLLECT = 'mutation ($input: PostCollectVoucherInput) { postCollectVoucher(input: $input) { remaining total } }';
const ENTER_RIDER_CODE =
  'mutation ($input: PatchGoReferralUserIdInput!) { patchGoReferralUserId(input: $input) { message } }';

let sandbox: Sandbox;
let token: string;
beforeEach(async () => {
  sandbox = await startSandbox();
  token = signIn(sandbox.world, seededPerson(sandbox.world, '9170000005'));
});
afterEach(() => sandbox.close());

const callVouchers = (query: string, input: Record<string, unknown>) =>
  ask(sandbox, '/vouchers/graphql', query, input, token);
const getRideVouchers = async () => (await callVouchers(LIST, { service: 'GO' })).data!.getVouchers;
const getCollectedCodes = async () =>
  (await getRideVouchers()).filter(({ voucherWallet }: any) => voucherWallet).map(({ code }: any) => code);

test('a voucher can be collected only once, and only while there are any left', async () => {
  const [first] = await getRideVouchers();
  expect(await getCollectedCodes()).toEqual([]);
  expect((await callVouchers(COLLECT, { voucherId: first.id })).data!.postCollectVoucher).toEqual({
    remaining: 5,
    total: 5,
  });
  expect(await getCollectedCodes()).toEqual([first.code]);
  expect((await callVouchers(COLLECT, { voucherId: first.id })).errors![0]!.message).toMatch(/already claimed/);
  const { id } = (await getRideVouchers()).find(({ code }: any) => code === 'RAINYDAY');
  expect((await callVouchers(COLLECT, { voucherId: id })).errors![0]!.message).toMatch(/fully claimed/);
});

test.each([
  ['payday', ['PAYDAY100']],
  ['LIHIM6', []],
  ['lihim60', ['LIHIM60']],
  ['ZARVIKBIZ', []],
  ['PADALA30', []],
])('searching %s finds %j', async (search, codes) => {
  const vouchers = (await callVouchers(SEARCH, { search })).data!.getSearchVoucher;
  expect(vouchers.map(({ code }: any) => code)).toEqual(codes);
});

test('a company voucher needs a minimum fare', async () => {
  const getCompanyVoucher = (minSpend: number) =>
    callVouchers(ENTERPRISE, { service: 'GO', code: 'ZARVIKBIZ', minSpend });
  expect((await getCompanyVoucher(199)).errors![0]!.message).toMatch(/at least ₱200/);
  expect((await getCompanyVoucher(200)).data!.getEnterpriseVoucher.discountValue).toBe(150);
});

test("users who enter a rider's code get the welcome voucher, but only once", async () => {
  const enterRiderCode = (code: string) =>
    ask(sandbox, '/main/graphql', ENTER_RIDER_CODE, { goReferralDriverUserId: code }, token).then(
      ({ errors }) => errors,
    );
  expect(await enterRiderCode('nobody')).toMatchObject([{ message: 'Invalid driver referral code.' }]);
  expect(await enterRiderCode('rico07')).toBeUndefined();
  expect(await getCollectedCodes()).toContain('WELCOME');
  expect(await enterRiderCode('RICO07')).toMatchObject([{ message: 'You have already used a driver referral code.' }]);
});
