import { expect, test } from 'vitest';
import { splitBundle } from './split-bundle.mjs';

const NAMES = ['login', 'text', 'home', 'button', 'food', 'shop', 'cart', 'map', 'help'];
const APP: Record<string, { needs?: string[]; loads?: string[] }> = {
  login: { needs: ['text'], loads: ['home', 'help'] },
  home: { needs: ['text', 'button'], loads: ['food', 'shop', 'help', 'button'] },
  food: { needs: ['button', 'cart'], loads: ['map'] },
  shop: { needs: ['cart', 'text'], loads: ['map'] },
  map: { needs: ['cart', 'food'] },
  help: { needs: ['button'] },
};

function definition(name: string, id: number) {
  const { needs = [], loads = [] } = APP[name] ?? {};
  const imports = loads.map((_, index) => `load(d[${needs.length + index}],d.paths);`).join('');
  return `__d(function(d){"${name}";\n${imports}},${id},[${[...needs, ...loads].map((each) => NAMES.indexOf(each))}]);\n`;
}

const BUNDLE = `runtime();\n${NAMES.map(definition).join('')}__r(0);`;

test('each lazy chunk has exactly those modules that its screen needs and that may not be loaded yet', () => {
  const { initialFiles, files } = splitBundle(BUNDLE, '/code');
  const namesIn = (code: string) => [...code.matchAll(/function\(d\)\{"(\w+)"/g)].map(([, name]) => name).join(' ');

  expect([...files.values()].map(namesIn).sort()).toEqual([
    'food cart',
    'help button',
    'home button',
    'login text',
    'map food',
    'shop cart',
  ]);
  const lazyPaths = [...files.values()].flatMap((code) => code.match(/\/code\/[^"]+/g) ?? []);
  expect(new Set([...initialFiles, ...lazyPaths])).toEqual(new Set(files.keys()));
});

test('the files of the initial code, joined in their order, are complete', () => {
  function partsOf(size: number) {
    const { initialFiles, files } = splitBundle(BUNDLE, '/code', size);
    return initialFiles.map((path) => files.get(path));
  }
  const [complete] = partsOf(BUNDLE.length);
  expect(complete).toMatch(/^runtime\(\);.*__r\(0\);$/s);
  expect(partsOf(150).length).toBeGreaterThan(1);
  expect(partsOf(150).join('')).toBe(complete);
});
