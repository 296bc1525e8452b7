/*
 * Checks number formatting, text cutting and reward parsing through tables of inputs and expected
 * texts. The formatting calls run while their table is built, before the tests themselves.
 */
import { expect, test } from 'vitest';
import { cutTextLength } from './cutTextLength';
import * as numbers from './numberTexts';
import { SplitItemStr } from './SplitItemStr';

test.each([
  [numbers.toBigNumberString(999), '999'],
  [numbers.toBigNumberString(1_234_567), '1,234,567'],
  [numbers.makeSplitNumberText(1234.9), '1,234'],
  [numbers.makeSplitNumberText('1234'), '1,234'],
  [numbers.makeSplitNumberText(undefined), ''],
  [numbers.ShowPercentageNumber(0.125), '13%'],
  [numbers.ShowPercentageNumber(0.125, 1), '12.5%'],
  [numbers.PaddingZeroNumber(5, 2), '05'],
  [numbers.PaddingZeroNumber(-5, 3), '-005'],
  [numbers.PaddingZeroNumber(123, 2), '123'],
])('a number shows as %s', (text, expected) => expect(text).toBe(expected));

test.each([
  ['小狗小狗小狗汪', 7, '小狗小狗小狗汪'],
  ['小狗小狗小狗汪汪', 7, '小狗小狗小狗汪...'],
  ['a小狗b', 2, 'a小b...'],
  ['狗🐶狗', 2, '狗狗...'],
])('%s cut to %d is %s', (text, limit, cut) => expect(cutTextLength(text, limit)).toBe(cut));

test('a reward text is parsed into items, skipping invalid pairs', () => {
  // "1:2:3" has three parts and is dropped, but "12:x" has two and stays, with NaN as its amount.
  expect(SplitItemStr('7:100,1:2:3,12:x')).toEqual([
    { itemId: 7, amount: 100 },
    { itemId: 12, amount: Number.NaN },
  ]);
  expect(SplitItemStr('')).toEqual([]);
});
