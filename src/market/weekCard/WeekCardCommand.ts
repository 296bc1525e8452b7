/*
 * Opens the week card offer and keeps the cards' state fresh after a purchase. A purchase reaches
 * it as notifications: a delivered order reloads the cards and checks the first day's reward at
 * once, while a diamond purchase does this in two steps, on success and when its award has ended.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { UI_ZORDER_POPUP } from '#core/layers';
import { getToScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { openView } from '#scene/view/openView';
import { sendReqQueryMarketExtInfo } from '../goods/queries';
import { platform_enable_recharge } from '../mode';
import type { BuyResult } from '../notifications';
import { checkDayReward } from './claims';
import { WeekPopView } from './WeekPopView';
import { getCardTypeById, sendReqWeekCardInfo } from './weekCards';
import { CARD_GOODS, CARD_TYPES, type CardType } from './wire';

/**
 * The handler type is derived from this list, so each name here needs its _do_ method below.
 */
const names = [
  'SHOW_WEEK_CARD_POP_VIEW',
  'REQ_WEEK_CARD_INFO',
  'SHIP_REWARD_GET_END',
  'BUY_ITEM_SUCCESS',
  'BUY_ITEM_GET_END',
] as const;

/** Offers week cards, and loads their state after a purchase. */
export class WeekCardCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_week_card_pop_view(type: CardType = 'cat'): void {
    // No offer appears where recharging is switched off.
    if (!platform_enable_recharge()) return;
    openView(WeekPopView, { layer: UI_ZORDER_POPUP + 120, opened: (view) => view.updateView(type) });
  }

  _do_req_week_card_info(): void {
    // The cards are drawn, with their prices, when their own state arrives.
    sendReqQueryMarketExtInfo();
    sendReqWeekCardInfo();
  }

  /**
   * Other goods are delivered through the same notification, so an id that is no card's is
   * ignored.
   */
  _do_ship_reward_get_end(goodId: number): void {
    const type = getCardTypeById(goodId);
    if (!type) return;
    sendReqWeekCardInfo();
    payFirstDay(type);
  }

  _do_buy_item_success({ goodId }: BuyResult): void {
    if (typeOfDiamondCard(goodId)) sendReqWeekCardInfo();
  }

  /**
   * Waits for the purchase's own award to end before the day's reward may open.
   */
  _do_buy_item_get_end(goodId: number): void {
    const type = typeOfDiamondCard(goodId);
    if (type) payFirstDay(type);
  }
}

const typeOfDiamondCard = (goodId: number): CardType | undefined =>
  CARD_TYPES.find((type) => CARD_GOODS[type].diamond === goodId);

/** Elsewhere, the player gets the first day's sum on entering the home. */
function payFirstDay(type: CardType): void {
  // Passes no end callback, so the reward opens directly instead of joining the queue of entry
  // pop-ups.
  if (getToScene() === SceneEnum.HOME_SCENE) checkDayReward(type);
}
