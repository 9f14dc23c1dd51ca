import { readdirSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { createBackend } from './backend.ts';
import { RUNS, SEED } from './random.ts';
import type { ServiceUnderTest } from './service.ts';
import { bills } from './services/bills.ts';
import { simulatePurchases } from './simulatePurchases.ts';
import { runWithSeed } from './simulation.ts';

// Some payments show toasts and alerts themselves.
vi.mock('@/platform/toast', () => ({ showToast() {} }));
vi.mock('@/platform/alert', () => ({ Alert: { alert() {} } }));

const timeout = 30_000 + RUNS * 2000;

const files = readdirSync(new URL('./services', import.meta.url)).map((file) => file.replace(/\.ts$/, ''));
const modules = await Promise.all(files.map((file) => import(`./services/${file}.ts`)));
const services = modules.flatMap((module) => Object.entries<ServiceUnderTest>(module));

const simulate = (service: ServiceUnderTest, seed: number) =>
  runWithSeed(seed, (eventLog) => simulatePurchases(createBackend(), [...new Set([service, bills])], seed, eventLog));

const SHARD_COUNT = 4;

/** Tests a part of the services. Each file in `shards/` runs on a core of its own, so that the tests take less time. */
export function runShard(shard: number) {
  const shardServices = services.filter((_, index) => index % SHARD_COUNT === shard - 1);

  test.for(shardServices)(
    '%s: every charge is shown to the user, and each payment is charged only once',
    { timeout },
    async ([, service]) => {
      for (let run = 0; run < RUNS; run += 1) await simulate(service, SEED + run);
    },
  );

  test('the same seed repeats the same run', { timeout }, async () => {
    for (const [, service] of shardServices)
      expect(await simulate(service, SEED)).toEqual(await simulate(service, SEED));
  });
}
