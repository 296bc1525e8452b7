import { ConstVal } from '#config/ConstVal';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { notify } from '#core/GameFacade';
import { GameMessageMgr, quietly } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { marketState, nowInSeconds } from '../marketState';
import { MarketEntryType, MarketGoodType } from '../marketTypes';
import { getMarketEnableType, isShopOpened, platform_enable_recharge } from '../mode';
import { getMarketGood } from '../tables';
import type { CardType } from '../weekCard/wire';
import { get_pop_guide_flow, isPassing, offerRun } from './OfferRun';
import { areOffersPaused, draw } from './timing';

export interface OfferOptions {
  /** 1 offers without a shortage: there is no draw, and the shop doesn't open if nothing is left to offer. */
  not_lack?: number;
  /** Runs once: when the player has answered the offer, or as soon as it is clear that there is none. */
  get_callback?: () => void;
  /** Continue a run with this many passing gifts, from this position. */
  flash_sale_icnt?: number;
  popNodeIndexCnt?: number;
}

const { SINGLE_STRENGTH, SINGLE_GOLD, SINGLE_DOGFOOD, SINGLE_DIAMOND, MONTH_VIP, DAILY_PACK } =
  MarketGoodType;

/** The needs whose offer is subject to a draw. */
const BY_CHANCE: readonly number[] = [
  SINGLE_STRENGTH,
  SINGLE_GOLD,
  SINGLE_DOGFOOD,
  SINGLE_DIAMOND,
  MONTH_VIP,
];
const SECTIONS: Readonly<Record<number, number>> = {
  [DAILY_PACK]: 1,
  [SINGLE_STRENGTH]: 2,
  [SINGLE_DOGFOOD]: 3,
  [SINGLE_GOLD]: 4,
};

/**
 * Offers what the player is short of, and returns whether a gift pops up. For gold, `args` holds the step of the home
 * that it was needed for.
 */
export function check_show_flash_sale_gift(
  need: MarketGoodType,
  args: readonly number[] = [],
  options: OfferOptions = {},
): boolean {
  const isOffered = popGift(need, args, options);
  if (!isOffered) options.get_callback?.();
  return isOffered;
}

/** Returns whether a gift was sent to the pop-up, which then owns the callback. */
function popGift(need: MarketGoodType, [step = -1]: readonly number[], options: OfferOptions): boolean {
  if (getMarketEnableType() === MarketEntryType.UNABLE_NOT_CONSUME) return false;
  const isForced = options.not_lack === 1 || !BY_CHANCE.includes(need);
  const isQuiet = areOffersPaused();
  if (need === SINGLE_GOLD && !isForced && (isQuiet || canPlayForGold())) {
    notify('NOT_ENOUGH_MONEY', step);
    return false;
  }
  const flow = get_pop_guide_flow(need);
  if (isQuiet || !flow?.cGuideFlow || (!isForced && draw() >= flow.iProbOnLack)) return false;

  const run = offerRun();
  run.pop_sale_need_type = need;
  run.flash_sale_not_lack = isForced ? 1 : 0;
  run.flash_sale_icnt = options.flash_sale_icnt ?? flow.iCnt;
  const next = run.get_next_flash_sale_gift(options.popNodeIndexCnt ?? 0);
  const card = next && weekCardInstead(next.goods_id);
  if (card) {
    notify('SHOW_WEEK_CARD_POP_VIEW', card);
    return false;
  }
  const gift = next ?? run.get_oldest_sale_item_by_type(need);
  if (!gift) {
    if (isForced) return false;
    run.lastPopFlashGiftId = null;
    if (isShopOpened()) dumpToMarketByNeedType(need);
    return false;
  }
  if (isPassing(gift.goods_id)) run.flash_sale_icnt--;
  notify('POP_FLASH_SALE', {
    ...gift,
    ...(need === MONTH_VIP && { continue_pop: 0 as const }),
    get_callback: options.get_callback,
    not_lack: run.flash_sale_not_lack,
    lack_img: flow.cLackPopTitle,
  });
  return true;
}

function canPlayForGold(): boolean {
  const enough = ConstVal('TO_ROTARY_STRENGTH', Number.POSITIVE_INFINITY);
  return getModuleSwitch('GC_AP_SEQ_OPEN') !== 0 && PlayerProxy.getCurPlayerProxy().bag.strength > enough;
}

/** The week card that takes a gift's place this time. The cat's number is the chance to keep the gift. */
function weekCardInstead(id: number): CardType | undefined {
  const args = getGeneralConfig('week_card/args');
  if (!args || !platform_enable_recharge()) return undefined;
  if (id === args.WEEK_CARD_INSTEAD_GOOD && draw() > args.WEEK_CARD_INSTEAD_PROB) return 'cat';
  if (id === args.WEEK_CARD_DOGFOOD_INSTEAD_GOOD && draw() < args.WEEK_CARD_DOGFOOD_INSTEAD_PROB)
    return 'dog';
  return undefined;
}

/** Opens the shop where it sells what the player needs. */
export function dumpToMarketByNeedType(need: MarketGoodType): void {
  const section = SECTIONS[need];
  if (section) notify('DIRECT_TO_GOOD_TITLE', section);
  else notify('SHOW_MARKET_VIEW', need === SINGLE_DIAMOND ? 'boxGems' : 'boxGoods');
}

/** Marks a gift as popped up now, which starts its time on offer. */
export function pop_gift_change_info(goods_id: number): void {
  const gift = marketState().flash_sale_info.get(goods_id);
  const seconds = getMarketGood(goods_id)?.iTimeLimitSecond ?? 0;
  if (gift) {
    // A gift is on offer only if it popped up after its last purchase, which may have been in this very frame.
    gift.has_pop = Math.max(nowInSeconds(), gift.last_buy_time + 0.001);
    if (seconds > 0) gift.end_time = nowInSeconds() + seconds;
  }
  GameMessageMgr.ask('market/pop_flash_sale_gift', { goods_id }, undefined, quietly);
}
