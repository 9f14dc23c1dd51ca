import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { expoEnvironment, root } from './setup.mjs';
import { splitBundle } from './split-bundle.mjs';

const { values } = parseArgs({
  options: {
    out: { type: 'string', default: 'dist/consumer' },
    flavor: { type: 'string' },
    project: { type: 'string', default: '.' },
  },
});
const out = resolve(values.out);

const { status, stdout } = spawnSync(
  process.execPath,
  [resolve(root, 'node_modules/expo/bin/cli'), 'export', '--platform', 'web', '--output-dir', out],
  {
    cwd: resolve(root, values.project),
    // Expo prints a line for every picture, so its output is only shown after an error.
    stdio: ['ignore', 'pipe', 'inherit'],
    maxBuffer: Number.POSITIVE_INFINITY,
    env: {
      ...process.env,
      ...expoEnvironment(values.flavor),
      CI: '1',
      EXPO_NO_BUNDLE_SPLITTING: '1',
      EXPO_UNSTABLE_TREE_SHAKING: '1',
      EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
    },
  },
);
if (status !== 0) {
  console.error(String(stdout));
  process.exit(status ?? 1);
}
const page = join(out, 'index.html');
writeFileSync(page, withSplash(withSplitCode(readFileSync(page, 'utf8'))));

/** Splits the bundle, so that the page loads only the code that the login needs. */
function withSplitCode(html) {
  const [script, bundle] = html.match(/<script src="([^"]+)" defer><\/script>/);
  const { initialFiles, files } = splitBundle(readFileSync(join(out, bundle), 'utf8'), dirname(bundle));
  rmSync(join(out, bundle));
  for (const [path, code] of files) writeFileSync(join(out, path), code);
  return html.replace(script, initialFiles.map((path) => script.replace(bundle, path)).join(''));
}

/** Adds the splash to the page, which shows it until the app has started, as phones do. */
function withSplash(html) {
  const pictures = 'assets/src/assets/images';
  const splash =
    existsSync(join(out, pictures)) && readdirSync(join(out, pictures)).find((name) => /^SplashScreen\./.test(name));
  // The benchmark's empty app has no splash.
  if (!splash) return html;
  const css = `#root:empty { background: #fdba1c url('/${pictures}/${splash}') center / contain no-repeat; }`;
  return html.replace('</head>', `  <style>${css}</style>\n  </head>`);
}
