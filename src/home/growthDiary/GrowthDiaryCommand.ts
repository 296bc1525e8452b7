/*
 * Turns diary notifications into requests, purchases and an opened view. Opening takes two steps:
 * a query carries the wanted tab to the server request, and the view opens when
 * `SHOW_GROWTH_DIARY_VIEW` brings a reply with the data and that choice. Buying and claiming start
 * from the view's buttons and arrive here with all they need, since the command keeps no state of
 * its own.
 */
import { CANT_BUY_HERE, PACK_SOLD_OUT } from '#config/TextId';
import { tip } from '#config/tip';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { MarketMgr } from '#market/MarketMgr';
import type { Hold } from '#net/Request';
import { openView } from '#scene/view/openView';
import { GrowthDiaryView } from './GrowthDiaryView';
import { isCashShown, packRow, packsLeft } from './packs';
import { queryGrowthGiftpackData, queryPopInHome, setShowTips, signInGrowthGiftpack } from './requests';
import type { GiftpackRecord } from './rules';
import type { DiaryData, DiaryReply } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** Loads the diary and opens it: with 1 on the packs, and otherwise on the monument. */
    QUERY_GROWTH_DIARY_DATA: 1 | undefined;
    SHOW_GROWTH_DIARY_VIEW: DiaryReply;
    SHOW_FURNITURE_SCORE_VIEW: void;
    /**
     * The record travels with the request so that the stock can be checked against what the player
     * was looking at.
     */
    BUY_GROWTH_GIFTPACK: { giftpack_type: number; data: GiftpackRecord };
    /**
     * `hold` is the pressed button, which is passed through to the request.
     */
    SIGN_IN_GROWTH_GIFTPACK: { type: number; hold: Hold };
    SET_SHOW_TIPS: void;
    POP_IN_HOME: void;
    /** Each opens a box of the diary for a pack type: its sign-in days, or the advice before buying it. */
    SHOW_GROWTH_GIFTPACK_DETAILS: number;
    SHOW_GROWTH_GIFTPACK_TIPS: number;
    UPDATE_GROWTH_GIFTPACK: DiaryData;
  }
}

/**
 * The same list feeds `commands` and the `Handles` type, so a new name here also needs its method
 * in the class. The box and update notifications are absent because the mediator of an open diary
 * handles them.
 */
const names = [
  'QUERY_GROWTH_DIARY_DATA',
  'SHOW_GROWTH_DIARY_VIEW',
  'SHOW_FURNITURE_SCORE_VIEW',
  'BUY_GROWTH_GIFTPACK',
  'SIGN_IN_GROWTH_GIFTPACK',
  'SET_SHOW_TIPS',
  'POP_IN_HOME',
] as const;

/** Opens the growth diary, and buys and claims its packs. */
export class GrowthDiaryCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_query_growth_diary_data(show: 1 | undefined): void {
    queryGrowthGiftpackData(show);
  }
  /**
   * Anything but 1 selects the monument, though the view may still fall back to the packs.
   */
  _do_show_growth_diary_view({ show, client_data }: DiaryReply): void {
    openView(GrowthDiaryView, {
      opened: (view) => view.initView(client_data, show === 1 ? 'growth_giftpack' : 'growth_monument'),
    });
  }
  /**
   * Goes through the query so that the diary opens with fresh data, for instance after the player
   * has switched to another house.
   */
  _do_show_furniture_score_view(): void {
    notify('QUERY_GROWTH_DIARY_DATA', undefined);
  }
  /**
   * The order of the tests decides which message appears: where cash is not shown the player is
   * told so even if the packs are also sold out. Only when both tests pass does the goods id from
   * the pack's row go to the market.
   */
  _do_buy_growth_giftpack({ giftpack_type, data }: Notifications['BUY_GROWTH_GIFTPACK']): void {
    if (!isCashShown()) tip(CANT_BUY_HERE);
    else if (packsLeft(data) <= 0) tip(PACK_SOLD_OUT);
    else MarketMgr.getInstance().buyGoods(packRow(giftpack_type).iGoodsID);
  }
  _do_sign_in_growth_giftpack({ type, hold }: Notifications['SIGN_IN_GROWTH_GIFTPACK']): void {
    signInGrowthGiftpack(type, hold);
  }
  _do_set_show_tips(): void {
    setShowTips();
  }
  _do_pop_in_home(): void {
    queryPopInHome();
  }
}
