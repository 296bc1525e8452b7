/*
 * Runs each formatter in Chinese and then English, comparing both texts with the expected pair.
 */
import { expect, test } from 'vitest';
import { gameConfig } from '#core/gameConfig';
import { GameLanguage } from '../GameLanguage';
import * as numbers from './shortNumbers';

// Values just below a limit prove the rounding down: 19,999 holds one whole ten-thousand, and
// English keeps one decimal below 100 units, so 19.999 becomes 19.9.
test.each([
  [numbers.toBigNumberShortString, 9999, '9999', '9999'],
  [numbers.toBigNumberShortString, 19_999, '1w', '19.9K'],
  [numbers.toBigNumberShortString, 999_999, '99w', '999K'],
  [numbers.toBigNumberDecimalString, 50_000, '5.0w', '50K'],
  [numbers.ShowKNumber, 999, '0', '0'],
  [numbers.ShowKNumber, 1999, '1K', '1K'],
  [numbers.ShowWNumber, 9999, '0', '9.9K'],
  [numbers.ShowBigWNumber, 1_250_000, '125W', '1.2M'],
])('%o shows %d as %s in Chinese and %s in English', (format, value, ...expected) => {
  const texts = ['cn', 'en'].map((language) => {
    gameConfig.default_language = language;
    GameLanguage.init();
    return format(value);
  });
  expect(texts).toEqual(expected);
});
