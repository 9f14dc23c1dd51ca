import { prepare, run } from './setup.mjs';

await prepare();
run(process.execPath, ['node_modules/@biomejs/biome/bin/biome', 'check', '--write', '.']);
