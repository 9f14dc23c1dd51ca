import { expect, test, vi } from 'vitest';
import { copyText } from './index.web';

test('nobody is told that a text was copied when the browser has refused it', async () => {
  const field = { style: {}, select() {}, remove() {} };
  vi.stubGlobal('navigator', {});
  vi.stubGlobal('document', { createElement: () => field, body: { append() {} }, execCommand: () => false });
  await expect(copyText('TARANA50')).rejects.toThrow();
});
