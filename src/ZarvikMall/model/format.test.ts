import { expect, test } from 'vitest';
import { FormatDateTime } from '../spare/model/format';
import { FormatToText, ReplaceHtmlEntities } from './format';

test('amounts, times and names as the shop sends them', () => {
  expect([0, 1234567.891, '99.5', ''].map(FormatToText.currency)).toEqual(['₱0.00', '₱1,234,567.89', '₱99.50', '₱NaN']);
  expect(['2022-01-05 15:07:09', '2022-01-05 3:7:9'].map(FormatDateTime)).toEqual([
    'Jan 05, 2022 03:07 PM',
    'Jan 05, 2022 03:07 AM',
  ]);
  expect(ReplaceHtmlEntities('A &amp; B &amp;lt; &#39;')).toBe('A & B &lt; &#39;');
});
