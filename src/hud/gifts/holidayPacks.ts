/*
 * Reads the holiday pack table and answers which packs are on sale now and when a given sale ends.
 * The list of ids is guarded by a module switch and a star threshold, while the details of a pack
 * depend on its sale alone. Both go through the same filter, which reads the server clock on each
 * call.
 */
import { ConstVal } from '#config/ConstVal';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import type { Rows } from '#config/Tables';
import { Now } from '#core/serverTime';
import { PlayerProxy } from '#player/PlayerProxy';
import { type HolidayPackRow, isOnSale, startOf } from './rules';

declare module '#config/Tables' {
  interface Tables {
    'market/holiday_package': Rows<HolidayPackRow>;
  }
}

/** A holiday pack and its sale, in server seconds. All but the id are 0 outside the sale. */
export interface HolidayPackage {
  goods_id: number;
  end_time: number;
  pop_date: number;
  duration_time: number;
  img_title: number;
}

export function show_holiday_package(): boolean {
  // Without a configured threshold the default of -1 keeps the packs off, whatever the player's
  // stars.
  const threshold = ConstVal('FESTIVEL_PACKAGE_STAR', -1);
  return (
    getModuleSwitch('FESTIVEL_PACKAGE_OPEN') === 1 &&
    threshold >= 0 &&
    PlayerProxy.getCurPlayerProxy().highestStar >= threshold
  );
}

/** The goods ids of the packs that the player may be offered now. */
export function get_can_pop_holiday_package(): number[] {
  return show_holiday_package() ? packsOnSale().map(({ iPackId }) => iPackId) : [];
}

export function get_holiday_package_info({ goods_id }: { goods_id: number }): HolidayPackage {
  // If several running sales share a pack id, the last row decides. Without a running sale the end
  // time becomes 0, which the entry treats as over.
  const row = packsOnSale().findLast(({ iPackId }) => iPackId === goods_id);
  const pop_date = row ? startOf(row) : 0;
  const duration_time = row?.iDurationTime ?? 0;
  return {
    goods_id,
    end_time: pop_date + duration_time,
    pop_date,
    duration_time,
    img_title: row?.iImgTitle ?? 0,
  };
}

function packsOnSale(): HolidayPackRow[] {
  const rows = Object.values(getGeneralConfig('market/holiday_package') ?? {});
  // Empty rows are dropped, and the time is cut to whole seconds before it is compared.
  return rows.flatMap((row) => (row && isOnSale(row, Math.floor(Now() / 1000)) ? row : []));
}
