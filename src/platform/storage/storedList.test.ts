import { expect, test } from 'vitest';
import { setItem } from '.';
import { storedList } from './storedList';

test.each([
  ['{broken', []],
  ['null', []],
  ['{"id":1}', []],
  ['"text"', []],
  ['[null,7,"a",{},{"id":1},{"id":2,"more":true}]', [1, 2]],
])('of %s, the entries %j count', async (held, ids) => {
  await setItem('LIST', held);
  const list = await storedList<{ id: number }>('LIST', (entry) => entry?.id);
  expect(list.map(({ id }) => id)).toEqual(ids);
});
