import { expect, test } from 'vitest';
import { avatarPicture } from './avatarPicture';

const DEFAULT = 'https://files.example/default.png';
const BLANK = 'https://files.example/15947868238644blank_avatar.png';

test.each([
  ['their own', 'https://files.example/maria.png', 'thumb', { uri: 'thumb' }],
  ['without a thumbnail', 'https://files.example/maria.png', null, 'none'],
  ['none at all', null, null, 'none'],
  ['the blank one', `${BLANK}?size=200`, 'thumb', 'none'],
  ['an address with fewer parts', 'maria.png', 'thumb', { uri: 'thumb' }],
  ['the default one', DEFAULT, 'thumb', 'brand'],
])('%s', (_, avatar, avatarThumbnail, picture) => {
  expect(avatarPicture({ avatar, avatarThumbnail }, DEFAULT)).toEqual(picture);
});
