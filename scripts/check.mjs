import { installPackages, run } from './setup.mjs';

installPackages();
const { execPath: node } = process;
run(node, ['node_modules/@biomejs/biome/bin/biome', 'check', '.']);
run(node, ['scripts/places.mjs']);
run(node, ['scripts/names.mjs']);
run(node, ['scripts/schemas.mjs']);
run(node, ['node_modules/typescript7/bin/tsc', '--noEmit', '-p', '.']);
run(node, ['node_modules/gql.tada/bin/cli.js', 'check', '--fail-on-warn']);
