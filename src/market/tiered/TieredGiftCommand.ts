/*
 * Opens the two diamond offers and supplies their entry buttons. Opening an entry sends a query
 * notification, whose handler asks the server and passes the reply on as a show notification; that
 * one opens the view and hands it the data. The first-charge purchase runs through here as well.
 * `deadlines` holds the ends that the entries count down to: `loadDeadline` fills it when an entry
 * is shown, and again for the monthly gift when its deadline is renewed.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { UI_ZORDER_POPUP } from '#core/layers';
import type { Notifications } from '#core/Notifications';
import { perPlayer } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import type { Entry } from '#scene/entries';
import { findView, openView } from '#scene/view/openView';
import { isShopOpened } from '../mode';
import { createOrder } from '../orders/cash';
import { TIER_BADGES } from './enums';
import { FirstChargeView } from './FirstChargeView';
import { MonthlyGiftView } from './MonthlyGiftView';
import { currentTheme } from './theme';
import type { DayRecord, DayUpdate, DiamondOffer, MonthlyGiftInfo } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Loads the offer and opens it. */
    QUERY_FIRST_CHARGE_INFO: void;
    SHOW_FIRST_CHARGE_VIEW: { info: DayRecord[] };
    /**
     * The payload is sent to the server as it is, so its field names are those of the request.
     */
    TRY_PAY_FIRST_CHARGE: { iday: number; goods_id: number };
    UPDATE_FIRST_CHARGE_VIEW: DayUpdate & { day: number };
    HIDE_FIRST_CHARGE_VIEW: void;
    QUERY_MONTHLY_GIFT_INFO: void;
    SHOW_MONTHLY_GIFT_VIEW: MonthlyGiftInfo;
    UPDATE_MONTHLY_GIFT_VIEW: DayUpdate & { round: number };
  }
}

/** When each offer ends, in server seconds. */
const deadlines = perPlayer((): { [O in DiamondOffer]?: number } => ({}));

/**
 * `Handles` takes its names from this list, so a name added here needs a `_do_` method in lower
 * case below.
 */
const names = [
  'QUERY_FIRST_CHARGE_INFO',
  'SHOW_FIRST_CHARGE_VIEW',
  'TRY_PAY_FIRST_CHARGE',
  'QUERY_MONTHLY_GIFT_INFO',
  'SHOW_MONTHLY_GIFT_VIEW',
] as const;

/** Opens the first-charge gift and the monthly gift. */
export class TieredGiftCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_query_first_charge_info(): void {
    GameMessageMgr.ask(
      'first_charge/info',
      {},
      (reply) => notify('SHOW_FIRST_CHARGE_VIEW', reply),
      inScene(),
    );
  }

  _do_show_first_charge_view({ info }: { info: DayRecord[] }): void {
    // Two queries in quick succession bring two replies; the second must not open another view.
    if (findView(FirstChargeView)) return;
    openView(FirstChargeView, { layer: UI_ZORDER_POPUP, opened: (view) => view.panel.show(info) });
  }

  _do_try_pay_first_charge(tier: Notifications['TRY_PAY_FIRST_CHARGE']): void {
    // Passed as the reply handler, so the order is created only once the server has answered
    // `try_pay`.
    const order = () => createOrder(String(tier.goods_id), 1, { first_charge_day: tier.iday });
    GameMessageMgr.ask('first_charge/try_pay', tier, order);
  }

  _do_query_monthly_gift_info(): void {
    GameMessageMgr.ask(
      'monthly_gift/info',
      {},
      (reply) => notify('SHOW_MONTHLY_GIFT_VIEW', reply),
      inScene(),
    );
  }

  _do_show_monthly_gift_view(info: MonthlyGiftInfo): void {
    if (findView(MonthlyGiftView)) return;
    openView(MonthlyGiftView, { layer: UI_ZORDER_POPUP, opened: (view) => view.show(info) });
  }
}

/** A player who has left the scene meanwhile no longer waits for the offer. */
const inScene = () => ({ page: getRunningScene()! });

export const firstChargeEntry: Entry = {
  ...entryOf('first_charge'),
  isShown: isShopOpened,
  open: () => notify('QUERY_FIRST_CHARGE_INFO'),
};

export const monthlyGiftEntry: Entry = {
  ...entryOf('monthly_gift'),
  // Name and icon come from the theme, so without one there is no button.
  isShown: () => isShopOpened() && currentTheme() !== undefined,
  icon: () => `game/${currentTheme()?.cResource}/icon_entry.png`,
  caption: () => currentTheme()?.cName,
  open: () => notify('QUERY_MONTHLY_GIFT_INFO'),
};

/**
 * A function declaration, since the entries above call it while the module loads. `countdown`
 * looks the deadline up at each call and so picks up one that arrives later.
 */
function entryOf(offer: DiamondOffer) {
  return {
    badge: TIER_BADGES[offer],
    countdown: () => deadlines()[offer],
    onShow: () => loadDeadline(offer),
  };
}

function loadDeadline(offer: DiamondOffer): void {
  const store = ({ countdown }: { countdown: number }) => {
    // Stored before the notification, so that an entry that redraws itself finds the new end.
    deadlines()[offer] = countdown;
    notify('UPDATE_MARKET_ENTRY');
  };
  GameMessageMgr.ask(`${offer}/countdown`, {}, store, quietly);
}

/** The monthly gift's button is there to stay, but each month has an end of its own. */
export function renewMonthlyDeadline(): void {
  // If no deadline has been loaded yet, there is none to renew: the entry's `onShow` fetches the
  // first.
  if (deadlines().monthly_gift) loadDeadline('monthly_gift');
}
