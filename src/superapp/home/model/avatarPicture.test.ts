import { expect, test } from 'vitest';
import { avatarPicture } from './avatarPicture';

const DEFAULT = 'https://files.example/default.png';
const BLANK = 'https://files.example/15947868238644blank_avatar.png';

test.each([
  ['a picture of their own', 'https://files.example/maria.png', 'thumb', { uri: 'thumb' }],
  ['a picture without a thumbnail', 'https://files.example/maria.png', null, 'none'],
  ['no picture', null, null, 'none'],
  ['the blank picture', `${BLANK}?size=200`, 'thumb', 'none'],
  ['an incomplete address', 'maria.png', 'thumb', { uri: 'thumb' }],
  ['the default picture', DEFAULT, 'thumb', 'brand'],
])('a user with %s', (_, avatar, avatarThumbnail, picture) => {
  expect(avatarPicture({ avatar, avatarThumbnail }, DEFAULT)).toEqual(picture);
});
