import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { MarketMgr } from '#market/MarketMgr';
import type { ItemUse } from '#player/requests/items';
import type { BaseUIView, PageClass } from '#scene/view/BaseUIView';
import { openView } from '#scene/view/openView';
import { GetCoinAnimType } from '#ui/reward/awardPages';
import type { Candidate, DogGuess } from '../requests/eventWire';
import { type PlayerChoice, PlayerEvent } from '../requests/useItems';
import { GameSceneZOrder } from '../scene/GameSceneZOrder';

type Players = readonly Candidate[];

/** The page that shows a turn's result. It ends an interactive event with `EVENT_COMMIT_REWARD_SHOWONE`. */
export interface EventPage extends BaseUIView {
  /** The mask behind an interactive event. */
  blackBg: Node;
  /** Lets the player choose the target of a gift or trick. */
  show(type: PlayerEvent, recommandList: Players, followList: Players): void;
  showGuessNameEvent(guess: DogGuess): void;
  showCoin(amount: number, type: number): void;
  showThousandCoin(): void;
  showOtherEvent(reward: ItemAmount): void;
}

/** The page of the super trick, which can also target the top-ranked player. */
export interface SuperEventPage extends BaseUIView {
  show(choice: PlayerChoice): void;
}

/** The feature that owns these pages registers them here. */
export const turnEventPages: {
  event?: PageClass<EventPage>;
  superEvent?: PageClass<SuperEventPage>;
  /** Opens a group red bag that was just used. Its page ends with `EVENT_USE_ITEM_END`. */
  openGroupRedBag?: (use: ItemUse) => void;
} = {};

/** Lets the player choose the target of a gift or trick. */
export function showBigAward(choice: PlayerChoice): void {
  const { type, recommandList, followList } = choice;
  if (recommandList.length + followList.length === 0) {
    GameLogger.LogWarning('playerList is Empty! restart game!');
    notify('RESUME_TURN');
  } else if (type === PlayerEvent.GREAT_TRICK) {
    open(turnEventPages.superEvent, (page) => page.show(choice));
  } else showEvent((page) => page.show(type, recommandList, followList));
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
    if (MarketMgr.getInstance().platform_enable_recharge()) showEvent((page) => page.showThousandCoin());
    else notify('RESUME_TURN');
  } else if (type === T.SHARE_COIN || type === T.AD_COIN) showEvent((page) => page.showCoin(amount, type));
  else if (type === T.COIN && !turnEventPages.event) {
    // Without an event page, show the amount as rising text.
    notify('FLY_GET_COIN', { showType: GetCoinAnimType.Crit, valueStr: `+${amount}` });
  } else if (type === T.COIN) showEvent((page) => page.showCoin(amount, type), false);
  else showEvent((page) => page.showOtherEvent(reward), false);
}

/** A non-interactive event lets touches through, and the board keeps running. */
function showEvent(begin: (page: EventPage) => void, isInteractive = true): void {
  const opened = (page: EventPage) => {
    page.blackBg.visible = isInteractive;
    begin(page);
  };
  open(turnEventPages.event, opened, isInteractive);
}

/** Opens an event page. If that fails while the board is waiting for it, the board continues. */
function open<V extends BaseUIView>(
  Page: PageClass<V> | undefined,
  opened: (page: V) => void,
  isAwaited = true,
): void {
  const failed = () => isAwaited && notify('RESUME_TURN');
  if (!Page) return void failed();
  openView(Page, {
    layer: GameSceneZOrder.EventView,
    modal: false,
    hidden: true,
    opened,
    ended: (how) => how === 'failed' && failed(),
  });
}
