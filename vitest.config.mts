import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

// The tests run in the time zone of most users.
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
          // Each step has its own timeout. This one is for the whole test, on a busy machine.
          testTimeout: 180_000,
          hookTimeout: 60_000,
          expect: { poll: { timeout: 15_000 } },
          // A `--maxWorkers` in the command takes precedence.
          maxWorkers: process.argv.some((argument) => argument.startsWith('--maxWorkers')) ? undefined : 4,
          // The walks run after the logic tests, which would slow them down.
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
