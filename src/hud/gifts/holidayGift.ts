import { getGeneralConfig } from '#config/getGeneralConfig';
import { getShortDayHourMinCNBySecondV2 } from '#config/time/durationTexts';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { GameMessageMgr, readQuietly } from '#net/GameMessageMgr';
import type { Entry } from '#scene/entries';
import { get_can_pop_holiday_package, get_holiday_package_info, type HolidayPackage } from './holidayPacks';

/** How often the player has bought a pack. */
interface PackState {
  goods_id: number;
  buy_cnt: number;
}

declare module '#net/Requests' {
  interface Requests {
    /** How often the player has bought these packs. */
    'market/query_common_paid_gift': {
      args: { goods_ids: number[] };
      reply: { gift_info_list: PackState[] };
    };
  }
}

declare module '#core/Notifications' {
  interface Notifications {
    /** Requests the holiday packs, if any is on sale. */
    CHECK_HOLIDAY_PACKAGE: void;
    /** The same, after a purchase has ended. The body is whether it succeeded. */
    REQ_HOLIDAY_PACKAGE_PAID_INFO: boolean;
    /** The holiday packs have been loaded. */
    SHOW_HOLIDAY_PACKAGE: readonly PackState[];
  }
}

/** The pack on offer: the first one that the player can still buy. */
export const holidayGift = perPlayer((): { holidayPackage?: HolidayPackage } => ({}));

const endTime = () => holidayGift().holidayPackage?.end_time ?? 0;

/** The holiday pack's button. The shop adds `open` and registers it as `holiday_gift`. */
export const holidayGiftEntry: Omit<Entry, 'open'> = {
  isShown: () => Now() / 1000 < endTime(),
  countdown: endTime,
  formatTime: getShortDayHourMinCNBySecondV2,
  isLively: () => true,
  refreshOn: ['SHOW_HOLIDAY_PACKAGE'],
};

const names = ['CHECK_HOLIDAY_PACKAGE', 'REQ_HOLIDAY_PACKAGE_PAID_INFO', 'SHOW_HOLIDAY_PACKAGE'] as const;

/** Chooses the holiday pack that the bars offer. */
export class HolidayGiftCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_check_holiday_package(): void {
    const goods_ids = get_can_pop_holiday_package();
    if (goods_ids.length === 0) return;
    const show = (reply: { gift_info_list: PackState[] }) =>
      notify('SHOW_HOLIDAY_PACKAGE', reply.gift_info_list);
    GameMessageMgr.ask('market/query_common_paid_gift', { goods_ids }, show, readQuietly);
  }

  _do_req_holiday_package_paid_info(): void {
    this._do_check_holiday_package();
  }

  _do_show_holiday_package(packs: readonly PackState[] = []): void {
    const goods = getGeneralConfig('market/item_market') ?? {};
    const pack = packs.find(({ goods_id, buy_cnt }) => buy_cnt < (goods[goods_id]?.iLimit ?? 0));
    holidayGift().holidayPackage = pack && get_holiday_package_info(pack);
  }
}
