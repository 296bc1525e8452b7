import { getDonutInfoConfig } from '#config/donuts';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { GameLogger } from '#log/GameLogger';
import { MarketMgr } from '#market/MarketMgr';
import type { ItemUse } from '#player/requests/items';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import { openView } from '#scene/view/openView';
import { GetCoinAnimType } from '#ui/reward/awardPages';
import { EventView } from '../events/EventView';
import { MainEventType } from '../events/enums';
import { SuperEventView } from '../events/superTrick/SuperEventView';
import type { DogGuess } from '../requests/eventWire';
import { type PlayerChoice, PlayerEvent } from '../requests/useItems';
import { GameSceneZOrder } from '../scene/GameSceneZOrder';

/** The pages of events that belong to other areas. Their feature registers them here. */
export const turnEventPages: {
  /** Opens a group red bag that was just used. Its page ends with `EVENT_USE_ITEM_END`. */
  openGroupRedBag?: (use: ItemUse) => void;
} = {};

/** Lets the player choose the target of a gift or trick. */
export function showBigAward(choice: PlayerChoice): void {
  const { type, recommandList, followList, family_member_list } = choice;
  if (recommandList.length + followList.length === 0) {
    GameLogger.LogWarning('playerList is Empty! restart game!');
    notify('RESUME_TURN');
  } else if (type === PlayerEvent.GREAT_TRICK) {
    open(SuperEventView, (page) => page.show(choice));
  } else {
    const box = type === PlayerEvent.GIFT ? MainEventType.gift : MainEventType.treat;
    showEvent((page) => page.show(box, recommandList, followList, family_member_list));
  }
}

export function showGuessEvent(guess: DogGuess): void {
  showEvent((page) => page.showGuessNameEvent(guess));
}

/** Handles the result of using a single item, if it is a group red bag. */
export function showGroupRedBag({ type, use }: { type: number; use?: ItemUse }): void {
  if (type !== T.GROUP_RED_BAG) return;
  if (use) turnEventPages.openGroupRedBag?.(use);
  else notify('RESUME_TURN');
}

/** Shows a reward that leads to no choice. */
export function showOtherEvent(reward: ItemAmount | undefined): void {
  if (!reward) return notify('REQ_SYNC_BASIC_INFO');
  const { type, amount } = reward;
  GameLogger.Log(`game scene showOther event:${type}`);
  if (type === T.THOUSAND_COIN) {
    if (!offerThousandCoins()) notify('RESUME_TURN');
  } else if (type === T.SHARE_COIN || type === T.AD_COIN) showEvent((page) => page.showCoin(amount, type));
  else if (type === T.COIN) {
    notify('FLY_GET_COIN', { showType: GetCoinAnimType.Crit, valueStr: `+${amount}` });
    showEvent((page) => page.showCoin(amount, type), false);
  } else if (type in getDonutInfoConfig() && getRunningScene()?.sceneType === SceneEnum.NEW_CROWN_SCENE) {
    showEvent((page) => page.showDonut(type), false);
  } else showEvent((page) => page.showOtherEvent(reward), false);
}

/** Offers a won thousand-coin item, unless the player can't pay here. Returns whether the page opens. */
export function offerThousandCoins(layer?: number): boolean {
  const isPayable = MarketMgr.getInstance().platform_enable_recharge();
  if (isPayable) showEvent((page) => page.showThousandCoin(), true, layer);
  return isPayable;
}

function showEvent(begin: (page: EventView) => void, isAwaited = true, layer?: number): void {
  open(EventView, begin, isAwaited, layer);
}

/** Opens an event page. If that fails while the board is waiting for it, the board continues. */
function open<V extends BaseUIView>(
  Page: PageClass<V>,
  opened: (page: V) => void,
  isAwaited = true,
  layer: number = GameSceneZOrder.EventView,
): void {
  openView(Page, {
    layer,
    modal: false,
    hidden: true,
    opened,
    ended: (how) => how === 'failed' && isAwaited && notify('RESUME_TURN'),
  });
}
