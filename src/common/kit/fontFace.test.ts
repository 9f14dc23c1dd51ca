import { expect, test } from 'vitest';
import { fontFace } from './fontFace';

test.each([
  ['FiraSans-Regular', 'bold', undefined, 'FiraSans-Bold'],
  ['FiraSans-Regular', '500', undefined, 'FiraSans-SemiBold'],
  ['FiraSans-Bold', '400', undefined, 'FiraSans-Bold'],
  ['FiraSans-Regular', undefined, 'italic', 'FiraSans-RegularItalic'],
  ['FiraSans-RegularItalic', '600', undefined, 'FiraSans-SemiBoldItalic'],
  ['FiraSans-RegularItalic', undefined, 'normal', 'FiraSans-Regular'],
  ['Jost-Light', 'bold', undefined, 'Jost-Bold'],
  ['FiraSans-Thin-800', undefined, undefined, 'FiraSans-Thin-800'],
] as const)('%s with weight %s and style %s is drawn in %s', (family, weight, style, face) => {
  expect(fontFace(family, weight, style).fontFamily).toBe(face);
});
