import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

// Most phones are in the Philippines.
process.env.TZ = 'Asia/Manila';

const resolve = {
  alias: [
    { find: /^@\//, replacement: fileURLToPath(new URL('./src/', import.meta.url)) },
    { find: /^react-native$/, replacement: 'react-native-web' },
  ],
  extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.mjs', '.js', '.json'],
};

export default defineConfig({
  test: {
    silent: 'passed-only',
    projects: [
      {
        resolve,
        test: {
          name: 'logic',
          include: [
            'src/**/*.test.ts',
            'sandbox/**/*.test.ts',
            'scripts/**/*.test.ts',
            'tests/{logic,torture}/**/*.test.ts',
          ],
          testTimeout: 30_000,
          server: { deps: { inline: [/react-native-web/, /react-navigation/] } },
        },
      },
      {
        resolve,
        test: {
          name: 'walks',
          include: ['tests/walks/**/*.test.ts'],
          globalSetup: ['tests/harness/browser.ts'],
          // Each step has a limit of its own; this one only has to hold all of them on a busy machine.
          testTimeout: 180_000,
          hookTimeout: 60_000,
          expect: { poll: { timeout: 15_000 } },
          // A number in the command wins.
          maxWorkers: process.argv.some((word) => word.startsWith('--maxWorkers')) ? undefined : 4,
          // After the logic tests, so that a busy machine doesn't slow the walks down.
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
