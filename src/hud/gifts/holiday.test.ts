/*
 * Follows a holiday pack from its table row to the entry's visibility: the bounds of a sale, the
 * check at a new day, and the choice among several packs. The clock is moved by hand, so each
 * expectation holds for a known second.
 */
import { expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { tablesFrom } from '#server/configuration/Tables';
import { dayOf, SECOND, startOfDay } from '#server/time/days';
import { useServerTables } from '#testing/testConnection';
import { testGame } from '#testing/testGame';
import { holidayGift, holidayGiftEntry } from './holidayGift';
import { isOnSale } from './rules';

test('a sale is read in UTC+8, and excludes its first and last second', () => {
  // 08:01:40 in UTC+8 is second 100 of the epoch, so the sale runs from 100 to 110 and both ends
  // are excluded.
  const row = { iPackId: 1, cPopDate: '1970-01-01 08:01:40', iDurationTime: 10, iImgTitle: 1 };
  expect([100, 101, 109, 110].map((seconds) => isOnSale(row, seconds))).toEqual([false, true, true, false]);
});

test('a sale that begins at midnight is offered at once', async () => {
  const game = await testGame({ star: 60 });
  // Stops ten seconds before the day begins; the 20 seconds below then cross midnight, and the new
  // day triggers the check.
  game.skip(startOfDay(dayOf(Date.UTC(2026, 11, 31))) - game.server!.time.now() - 10 * SECOND);
  expect(holidayGiftEntry.isShown?.()).toBe(false);
  game.advance(20 * SECOND);
  expect(holidayGiftEntry.isShown?.()).toBe(true);
});

test('the first pack on sale that can still be bought is offered until its sale ends', async () => {
  const game = await testGame({ star: 60, purchases: { 2: { cnt: 1, time: 0 } } });
  // The sales start at second 0 of the epoch, so the duration is also the end time: 20 seconds
  // from now.
  const iDurationTime = Math.floor(Now() / 1000) + 20;
  const sale = (iPackId: number) => ({
    iPackId,
    cPopDate: '1970-01-01 08:00:00',
    iDurationTime,
    iImgTitle: 1,
  });
  const goods = { cPriceType: 'CASH', cPrice: '6', iChargeID: 1, iLimit: 1 } as const;
  // Pack 4 ended long ago, pack 1 has no goods row and so a limit of 0, and pack 2 has been bought
  // once of once. That leaves pack 3.
  const tables = {
    'market/holiday_package': { 0: { ...sale(4), iDurationTime: 1 }, 1: sale(1), 2: sale(2), 3: sale(3) },
    'market/item_market_cn': { 2: goods, 3: goods, 4: goods },
  };
  game.options.tables = new Map([...game.options.tables!, ...tablesFrom(tables)]);
  game.server!.loadTables(game.options.tables);
  useServerTables(game);
  notify('CHECK_HOLIDAY_PACKAGE');
  // Gives the server's reply time to arrive.
  game.advance(500);
  expect([holidayGift().holidayPackage?.goods_id, holidayGiftEntry.isShown?.()]).toEqual([3, true]);
  // No new request is needed to end the offer, because isShown compares the clock with the stored
  // end time.
  game.advance(20_000);
  expect(holidayGiftEntry.isShown?.()).toBe(false);
});
