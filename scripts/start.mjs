import { buildBrowserApp, installPackages, run } from './setup.mjs';

installPackages();
const web = buildBrowserApp(process.env.APP_FLAVOR);
run(process.execPath, ['--import', 'tsx', 'sandbox/main.ts', '--web', web]);
