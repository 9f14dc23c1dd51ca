import { spawnSync } from 'node:child_process';
import { dirname, resolve } from 'node:path';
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
process.exit(status ?? 1);
