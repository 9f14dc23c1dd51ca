import { readdirSync } from 'node:fs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '../../sandbox/server.ts';
import { play } from './run.ts';
import type { TorturedService } from './service.ts';
import { bills } from './services/bills.ts';

// A failure names its own seed: `SEED=<that> RUNS=1` plays it again.
const SEED = Number(process.env.SEED ?? Math.floor(Math.random() * 1_000_000));
const RUNS = Number(process.env.RUNS ?? 60);
const timeout = 30_000 + RUNS * 2000;

const files = readdirSync(new URL('./services', import.meta.url)).map((file) => file.replace(/\.ts$/, ''));
const exported = await Promise.all(files.map((file) => import(`./services/${file}.ts`)));
const services = exported.flatMap((file) => Object.entries<TorturedService>(file));

beforeEach(() => {
  // The waits of a service pass with the steps of a run, not with the machine's time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

async function storyOf(service: TorturedService, seed: number): Promise<string[]> {
  const story: string[] = [];
  const sandbox = await startSandbox();
  try {
    await play(sandbox, [...new Set([service, bills])], seed, story);
    return story;
  } catch (fault) {
    throw new Error(`SEED=${seed} RUNS=1 plays this again:\n${story.join('\n')}\n${fault}`, { cause: fault });
  } finally {
    vi.clearAllTimers();
    await sandbox.close();
  }
}

test.for(services)('%s: the ledger agrees with what the person was told', { timeout }, async ([, service]) => {
  for (let run = 0; run < RUNS; run += 1) await storyOf(service, SEED + run);
});

test('the same seed plays the same run', { timeout }, async () => {
  expect(await storyOf(bills, SEED)).toEqual(await storyOf(bills, SEED));
});
