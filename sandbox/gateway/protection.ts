import { randomUUID } from 'node:crypto';
import { ServiceError } from '../service.ts';
import { stateOf, type World } from '../world/index.ts';

/** The policies, with the value that they cover and their fee in pesos. */
const POLICIES = [
  { minValue: 1, maxValue: 10_000, insuranceFee: 5 },
  { minValue: 10_000, maxValue: 35_000, insuranceFee: 8.5 },
  { minValue: 35_000, maxValue: 50_000, insuranceFee: 11 },
  { minValue: 50_000, maxValue: 80_000, insuranceFee: 18 },
].map((policy, index) => ({ ...policy, policyName: `Policy no. ${index + 1}`, isActive: true, status: 1 }));

/** By hash. */
const createQuotes = () => new Map<string, { value: number; fee: number }>();

/** Returns the policy for a parcel of this value, and a hash with which a delivery can include it. */
export function quoteProtection(world: World, value: number) {
  const policy = POLICIES.find(({ minValue, maxValue }) => value >= minValue && value <= maxValue);
  if (!policy) return { data: null, hash: null };
  const hash = randomUUID();
  stateOf(world, createQuotes).set(hash, { value, fee: policy.insuranceFee });
  return { data: policy, hash };
}

/** Finds the value and the fee for a hash from `quoteProtection`. */
export function protectionQuoteOf(world: World, hash: string) {
  const quote = stateOf(world, createQuotes).get(hash);
  if (!quote) throw new ServiceError('Please enter the value of your item again.', { code: 'USER_INPUT_ERROR' });
  return quote;
}
