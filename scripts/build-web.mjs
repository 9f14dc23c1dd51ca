import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';

const root = dirname(dirname(fileURLToPath(import.meta.url)));

const { values } = parseArgs({
  options: {
    out: { type: 'string', default: 'dist/consumer' },
    flavor: { type: 'string', default: process.env.APP_FLAVOR ?? 'C' },
    project: { type: 'string', default: '.' },
  },
});

const { status } = spawnSync(
  process.execPath,
  [resolve(root, 'node_modules/expo/bin/cli'), 'export', '--platform', 'web', '--output-dir', resolve(values.out)],
  {
    cwd: resolve(root, values.project),
    stdio: 'inherit',
    env: {
      ...process.env,
      APP_FLAVOR: values.flavor,
      EXPO_PUBLIC_APP_FLAVOR: values.flavor,
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      CI: '1',
      EXPO_UNSTABLE_TREE_SHAKING: '1',
      EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
    },
  },
);
if (status === 0) tuneStart(resolve(values.out));
process.exit(status ?? 1);

/** The page itself shows the splash, as phones do, and loads nothing that only later screens share. */
function tuneStart(out) {
  const page = join(out, 'index.html');
  let html = readFileSync(page, 'utf8');
  const [script, sharedCode] = html.match(/<script src="([^"]*\/__common-[^"]*)" defer><\/script>/) ?? [];
  if (sharedCode) html = html.replace(script, '').replace('<html', `<html data-shared-code="${sharedCode}"`);
  const pictures = 'assets/src/assets/images';
  const splash =
    existsSync(join(out, pictures)) && readdirSync(join(out, pictures)).find((name) => /^SplashScreen\./.test(name));
  if (splash) {
    const look = `#root:empty { background: #fdba1c url('/${pictures}/${splash}') center / contain no-repeat; }`;
    html = html.replace('</head>', `  <style>${look}</style>\n  </head>`);
  }
  writeFileSync(page, html);
}
