import { installPackages, run, toolkitSettings } from './setup.mjs';

/** The bundles that a phone build packs, for both flavors' shared code: proof that nothing needs a browser. */
installPackages();
const env = { ...toolkitSettings(), CI: '1' };
run(
  process.execPath,
  ['node_modules/expo/bin/cli', 'export', '--platform', 'android', '--platform', 'ios', '--output-dir', '.build/phone'],
  env,
);
