import { spawnSync } from 'node:child_process';
import { copyFileSync, mkdirSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'esbuild';
import { installBrowser, installPackages, root, run, toolkitSettings } from './setup.mjs';

/** The walks once more, with the code that phones get: `npm run phone -- ios wallet` runs some on one of them. */
installPackages();
const browser = installBrowser();
const PHONES = ['android', 'ios'];
const words = process.argv.slice(2);
const phones = PHONES.filter((phone) => words.includes(phone) || !words.some((word) => PHONES.includes(word)));
const walks = words.filter((word) => !PHONES.includes(word));

exportBundles('C');
const ridersToo = walks.length === 0 || walks.some((name) => /rider|oneDay/.test(name));
if (ridersToo) exportBundles('D');

let failed = false;
for (const phone of phones) {
  console.log(`\n${phone}`);
  const env = {
    ...process.env,
    PHONE: phone,
    ZARVIK_WEB: await buildPage(phone, 'C'),
    ZARVIK_RIDER_WEB: ridersToo ? await buildPage(phone, 'D') : '',
    CHROMIUM: browser,
  };
  const vitest = ['node_modules/vitest/vitest.mjs', 'run', '--project', 'walks', ...walks];
  const { status } = spawnSync(process.execPath, vitest, { cwd: root, stdio: 'inherit', env });
  failed ||= status !== 0;
}
process.exit(failed ? 1 : 0);

function exportBundles(flavor) {
  const platforms = phones.flatMap((phone) => ['--platform', phone]);
  const options = ['--no-bytecode', '--no-minify', '--output-dir', `.build/phones/${flavor}`];
  run(process.execPath, ['node_modules/expo/bin/cli', 'export', ...platforms, ...options], {
    ...toolkitSettings(flavor),
    // Without an address of its own the app asks the one that its page came from.
    EXPO_PUBLIC_SANDBOX_URL: '',
    CI: '1',
  });
}

/** A page that plays the phone around its bundle. */
async function buildPage(phone, flavor) {
  const bundles = join(root, '.build/phones', flavor, '_expo/static/js', phone);
  const out = join(root, '.build/phones', `${phone}-${flavor}`);
  mkdirSync(out, { recursive: true });
  copyFileSync(join(bundles, readdirSync(bundles)[0]), join(out, 'app.js'));
  for (const file of ['index.html', 'phone.css']) copyFileSync(join(root, 'tests/phone', file), join(out, file));
  await build({
    entryPoints: [join(root, 'tests/phone/main.ts')],
    outfile: join(out, 'phone.js'),
    bundle: true,
    define: { PHONE: JSON.stringify(phone) },
    // React Native replaces these with its own; the page goes on with the browser's.
    banner: { js: '{ const { Event, URL, fetch } = window;' },
    footer: { js: '}' },
    logLevel: 'warning',
  });
  return out;
}
