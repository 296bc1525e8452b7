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

const names = [
  'SHOW_WEEK_CARD_POP_VIEW',
  'REQ_WEEK_CARD_INFO',
  'SHIP_REWARD_GET_END',
  'BUY_ITEM_SUCCESS',
] as const;

/** Offers week cards, and loads their state after a purchase. */
export class WeekCardCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_show_week_card_pop_view(type: CardType = 'cat'): void {
    if (!platform_enable_recharge()) return;
    openView(WeekPopView, { layer: UI_ZORDER_POPUP + 120, opened: (view) => view.updateView(type) });
  }

  _do_req_week_card_info(): void {
    // The cards are drawn, with their prices, when their own state arrives.
    sendReqQueryMarketExtInfo();
    sendReqWeekCardInfo();
  }

  _do_ship_reward_get_end(goodId: number): void {
    const type = getCardTypeById(goodId);
    if (type) sendReqWeekCardInfo();
    if (type && getToScene() === SceneEnum.HOME_SCENE) checkDayReward(type);
  }

  _do_buy_item_success({ goodId }: BuyResult): void {
    if (CARD_TYPES.some((type) => CARD_GOODS[type].diamond === goodId)) sendReqWeekCardInfo();
  }
}
