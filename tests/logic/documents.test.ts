import { readdirSync, readFileSync } from 'node:fs';
import { type DocumentNode, validate } from 'graphql';
import { expect, test } from 'vitest';
import { endpointsOf, SERVICES } from '../../sandbox/registry.ts';
import { isUnused, RULES, readSchema } from '../../sandbox/service.ts';

const sources = (readdirSync('src', { recursive: true }) as string[])
  .filter((path) => /(?<!\.test|\.d)\.tsx?$/.test(path))
  .map((path) => ({ path, text: readFileSync(`src/${path}`, 'utf8') }));

/** Every "graphql/main/rider NAME" that the app's code imports as a value. */
const imported = new Set(
  sources
    .flatMap(({ text }) => [...text.matchAll(/import \{([^}]+)\} from '@\/(graphql\/[^']+)'/g)])
    .flatMap(([, names, module]) => names!.split(',').map((name) => `${module} ${name.trim().split(' ')[0]}`)),
);

/** The files of documents, each with the service whose `tada.ts` it is written with. */
const files = sources.flatMap(({ path, text }) => {
  const tada = text.match(/import \{.*\bgraphql\b.*\} from '(?:\.{1,2}|(?:\.\.\/)+(\w+))\/tada'/);
  return tada ? [{ module: path.replace(/\.ts$/, ''), service: tada[1] ?? path.split('/')[1]! }] : [];
});

// People who upgrade the account that they have ask the wallet service for these.
files.push({ module: 'graphql/enterprise/moneySources', service: 'wallet' });

/** These were written for an older schema, and the app never sends them. */
const OUTDATED = ['graphql/mall/spare/categories GET_RAW_CATEGORIES', 'graphql/mall/spare/categories GET_CATEGORIES'];

// When the schema lacks a field, the compiler only gives it the type `unknown`. The service would refuse the request.
test.each([...new Set(files.map(({ service }) => service))])(
  'the %s service understands all its documents, and takes those that the app sends',
  async (service) => {
    const schema = readSchema(service);
    for (const { module } of files.filter((file) => file.service === service)) {
      const exported: Record<string, DocumentNode> = await import(/* @vite-ignore */ `../../src/${module}.ts`);
      for (const [name, document] of Object.entries(exported)) {
        const id = `${module} ${name}`;
        const isSent = imported.has(id);
        if (document.definitions?.[0]?.kind !== 'OperationDefinition' || (OUTDATED.includes(id) && !isSent)) continue;
        expect.soft(validate(schema, document, isSent ? RULES : undefined).map(String), id).toEqual([]);
      }
    }
  },
);

test.each(endpointsOf(SERVICES))('$path answers every field that is in use', ({ schema, resolvers }) => {
  const roots = [schema.getQueryType(), schema.getMutationType(), schema.getSubscriptionType()];
  const fields = roots.flatMap((root) => Object.values(root?.getFields() ?? {}));
  const offered = fields.filter((field) => !isUnused(field)).map(({ name }) => name);
  expect(Object.keys(resolvers).sort()).toEqual(offered.sort());
});
