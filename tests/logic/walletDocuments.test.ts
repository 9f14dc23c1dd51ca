import { readdirSync } from 'node:fs';
import { type DocumentNode, validate } from 'graphql';
import { expect, test } from 'vitest';
import { readSchema } from '../../sandbox/service.ts';

// To the compiler a field that the schema lacks is only `unknown`; the service would refuse the whole request.

const files = (service: string) =>
  readdirSync(`src/graphql/${service}`)
    .filter((file) => file !== 'tada.ts' && file !== 'mainService.ts')
    .map((file) => `${service}/${file}`);

test.each([
  ['wallet', [...files('wallet'), 'enterprise/moneySources.ts']],
  ['enterprise', files('enterprise')],
  ['main', ['wallet/mainService.ts']],
])('the %s service understands every document of the wallet that it is sent', async (service, paths) => {
  const schema = readSchema(service);
  for (const path of paths) {
    const documents: Record<string, DocumentNode> = await import(/* @vite-ignore */ `../../src/graphql/${path}`);
    for (const [name, document] of Object.entries(documents)) {
      expect(validate(schema, document).map(String), name).toEqual([]);
    }
  }
});
