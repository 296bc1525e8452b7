import type { HolidayPackRow } from '#hud/gifts/rules';
import { forCash, type Goods } from '../goods';
import { packLook } from '../packs';

const THREE_DAYS = 3 * 86_400;
const CONTENTS = { diamond: 200, strength: 100, coin: 300_000, dog_ticket: 3 };

/** Each holiday's name, the text id of its caption, and the first day of each of its sales. */
const HOLIDAYS = [
  ['元旦礼包', 'New Year Pack', 62000020, ['2026-12-31', '2027-12-31', '2028-12-31']],
  ['新春礼包', 'Spring Festival Pack', 62000021, ['2027-02-05', '2028-01-25', '2029-02-12']],
  ['中秋礼包', 'Moon Festival Pack', 62000022, ['2027-09-14', '2028-10-02', '2029-09-21']],
] as const;

const goods: Record<number, Goods> = {};
const sales: Record<number, HolidayPackRow> = {};
let id = 5100;
for (const [cn, en, iImgTitle, days] of HOLIDAYS) {
  for (const day of days) {
    id++;
    goods[id] = {
      ...forCash(10_000 + id, 18, 78, CONTENTS),
      ...packLook('holiday', cn, en),
      iLimit: 1,
      cLayout: 0,
    };
    sales[id] = { iPackId: id, cPopDate: `${day} 00:00:00`, iDurationTime: THREE_DAYS, iImgTitle };
  }
}

/** Every sale has goods of its own, so that it can be bought once each year. */
export default { 'market/item_market': goods, 'market/holiday_package': sales };
