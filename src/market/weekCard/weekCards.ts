import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE } from '#config/ITEM_PROP_TYPE';
import { CARD_DAYS_FULL } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { perPlayer, playerId } from '#core/playerChange';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { marketState } from '../marketState';
import { orderGoods } from '../orders/cash';
import { sendReqBuyItem, sendReqBuyItemForSend } from '../orders/diamonds';
import { getMarketGood } from '../tables';
import { CARD_GOODS, CARD_TYPES, type CardInfo, type CardType } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    /** The days left on the player's week cards have been loaded. */
    UPDATE_WEEK_CARD_INFO: void;
    /** Lets the player choose a friend for a week card; the picker then calls `buyWeekCard` with their id. */
    CHOOSE_WEEK_CARD_RECIPIENT: CardType;
  }
}

export const weekCards = perPlayer((): { all_week_card_info: { [T in CardType]?: CardInfo } } => ({
  all_week_card_info: {},
}));

export const daysLeft = (type: CardType): number =>
  weekCards().all_week_card_info[type]?.week_card_remain_days ?? 0;

/** The card that cash goods are. */
export const getCardTypeById = (id: number): CardType | undefined =>
  CARD_TYPES.find((type) => CARD_GOODS[type].cash === id);

export const getItemTypeByCardType = (type: CardType): number =>
  type === 'cat' ? ITEM_PROP_TYPE.WEEK_CARD : ITEM_PROP_TYPE.WEEK_DOG_CARD;

const paysDiamonds = (): boolean => marketState().market_ext_info.high_pay > 0;

/** The goods that this player buys the card as. */
export const goodsIdOf = (type: CardType): number => CARD_GOODS[type][paysDiamonds() ? 'diamond' : 'cash'];

export function sendReqWeekCardInfo(): void {
  const cards = weekCards();
  GameMessageMgr.ask(
    'week_card/week_card_info',
    {},
    (info) => {
      cards.all_week_card_info = info;
      notify('UPDATE_WEEK_CARD_INFO');
    },
    quietly,
  );
}

/** Buys a card for the player or for a friend, if the server allows them another. */
export function buyWeekCard(type: CardType, player_id = playerId()): void {
  const isGift = player_id !== playerId();
  const success = () => {
    const id = goodsIdOf(type);
    if (!paysDiamonds()) orderGoods(id, isGift ? { purpose: 'send', player_id } : {});
    else if (isGift) sendReqBuyItemForSend(id, player_id);
    else sendReqBuyItem(id);
  };
  const goodsid = getMarketGood(CARD_GOODS[type].cash)?.iChargeID ?? 0;
  notify('PLAY_EFFECT', 'ui_pet_pick');
  notify('PRE_CREATE_ORDER', { goodsid, player_id, success, fail: () => tip(CARD_DAYS_FULL) });
}

/** Notes, once per player on this device, that they have the stars for the first offer of a card. */
export function checkWeekCardAppear(): void {
  const { highestStar } = PlayerProxy.getCurPlayerProxy();
  const threshold = getGeneralConfig('week_card/args')?.WEEK_CARD_FIRST_POP_STAR ?? Number.POSITIVE_INFINITY;
  const isNoted =
    LocalStorageMgr.get_WEEK_CARD_APPEAR_STAR() !== null && LocalStorageMgr.get_PLAYER_ID() === playerId();
  if (highestStar < threshold || isNoted) return;
  LocalStorageMgr.set_WEEK_CARD_APPEAR_STAR(highestStar);
  LocalStorageMgr.set_PLAYER_ID();
  LocalStorageMgr.set_FIRST_WEEK_CARD(true);
}
