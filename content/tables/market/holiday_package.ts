import type { Tables } from '#config/Tables';
import type {} from '#hud/gifts/holidayPacks';

/** The sales of holiday packs. Each pack needs a row with an `iLimit` in `market/item_market`. */
export default {} satisfies Tables['market/holiday_package'];
