import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { FOOD_SHORT } from '#config/TextId';
import { tip } from '#config/tip';
import type { Label } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import { MarketEntryType, MarketGoodType } from '#market/marketTypes';
import { PlayerProxy } from '#player/PlayerProxy';

const [RED, YELLOW] = ['#ff8d77', '#ffe784'];

export function dogFood(): number {
  return PlayerProxy.getCurPlayerProxy().bag.dogFood;
}

/** Shows the player's dog food against a cost, in red if it isn't enough. */
export function showFoodCost(label: Label, cost: number, costText = String(cost)): void {
  label.text = `${dogFood()}/${costText}`;
  label.color = dogFood() < cost ? RED : YELLOW;
}

/** Responds to a lack of dog food: offers it for sale if that is allowed, and otherwise lets the player ask friends. */
export function offerDogFood(askFriends?: () => void): void {
  const market = MarketMgr.getInstance();
  const canBuy = market.getMarketEnableType() !== MarketEntryType.UNABLE_NOT_CONSUME;
  if (ModuleSwitchMgr.isModuleOpen('DF_PAY_GUIDE_OPEN') && canBuy) {
    tip(FOOD_SHORT);
    market.check_show_flash_sale_gift(MarketGoodType.SINGLE_DOGFOOD);
  } else if (askFriends && ModuleSwitchMgr.isModuleOpen('DOGFOOD_SHARE_REWARD_OPEN')) askFriends();
  else tip(FOOD_SHORT);
}
