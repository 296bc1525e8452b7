import { getGeneralConfig } from '#config/getGeneralConfig';
import { perPlayer } from '#core/playerChange';
import { VIP_GOODS_ID } from '../enums';
import { can_show_good, isUsedUp, narrowPair, vipSeconds } from '../goods/availability';
import { marketState } from '../marketState';
import { MarketEntryType, MarketGoodType } from '../marketTypes';
import { getMarketEnableType, showsCashGoods } from '../mode';
import { getMarketGood, type OfferFlow, type OfferNode } from '../tables';
import type { FlashSaleGift } from '../wire';

/** A gift that a flow would show, and where in the flow it is. */
export interface Pick {
  gift: FlashSaleGift;
  node: OfferNode;
  position: number;
}

export function get_pop_guide_flow(need: number): OfferFlow | undefined {
  return getGeneralConfig('market/guide_pop_flow_new')?.[need];
}

export function nodesOf(need: number): OfferNode[] {
  const nodes = getGeneralConfig('market/guide_pop_node_new');
  return (get_pop_guide_flow(need)?.cGuideFlow ?? []).map((id) => nodes?.[id] ?? { cMainPack: [] });
}

/** Whether a gift only pops up, and never stays on offer. */
export const isPassing = (id: number): boolean => !getMarketGood(id)?.iGiftPackPathID;

/** The state of the run of offers that the pop-up is showing, and the choice of its next gift. */
export class OfferRun {
  pop_sale_need_type: MarketGoodType = MarketGoodType.UNKNOW;
  /** How many passing gifts the run may still show. */
  flash_sale_icnt = 0;
  /** 1 if no shortage caused the run. */
  flash_sale_not_lack = 0;
  /** The position in the flow of the gift that was picked last. */
  popNodeIndexCnt = 0;
  lastPopFlashGiftId: number | null = null;
  /** Attached gifts and interrupted gifts that are still to be shown, the last one first. */
  appdxNodes: number[] = [];
  readonly lastPopNodes: number[] = [];
  /** Whether an offer is waiting for the pop-up's files. */
  isLoading = false;
  /** The first scene after login shows no offer. */
  scene_first_check = true;
  /** The nodes that have shown their passing gift, as "need/position". */
  private readonly ZeroTypePopedGifts = new Set<string>();

  /** Picks the run's next gift from a position of its flow, and moves the run there. */
  get_next_flash_sale_gift(start: number): FlashSaleGift | undefined {
    const pick = this.find(this.pop_sale_need_type, start, this.flash_sale_icnt > 0);
    if (!pick) return undefined;
    const { gift, node, position } = pick;
    this.popNodeIndexCnt = position;
    this.appdxNodes = [...(node.cAttachedPackID ?? [])];
    this.lastPopFlashGiftId = gift.goods_id;
    if (isPassing(gift.goods_id)) this.ZeroTypePopedGifts.add(`${this.pop_sale_need_type}/${position}`);
    return gift;
  }

  /** Whether a new run of this flow would begin with a gift. Leaves the run as it is. */
  hasGift(need: number): boolean {
    return this.find(need, 0, (get_pop_guide_flow(need)?.iCnt ?? 0) > 0) !== undefined;
  }

  /** The first gift of a flow that would stay on offer. Leaves the run as it is. */
  get_next_flash_sale_gift_by_type(need: number): FlashSaleGift | undefined {
    return this.find(need, 0, false)?.gift;
  }

  /** Picks the gift on offer that popped up earliest, other than the last one shown. */
  get_oldest_sale_item_by_type(need: number): FlashSaleGift | undefined {
    const offered = nodesOf(need).flatMap((node) =>
      narrowPair(node.cMainPack)
        .filter((id) => id !== this.lastPopFlashGiftId && can_show_good(id))
        .map((id) => ({ node, gift: marketState().flash_sale_info.get(id)! })),
    );
    const [oldest] = offered.sort((a, b) => a.gift.has_pop - b.gift.has_pop);
    if (oldest) this.appdxNodes = [...(oldest.node.cAttachedPackID ?? [])];
    return oldest?.gift;
  }

  private find(need: number, start: number, mayPass: boolean): Pick | undefined {
    for (const [position, node] of nodesOf(need).entries()) {
      if (position < start) continue;
      const allowsPassing = mayPass && !this.ZeroTypePopedGifts.has(`${need}/${position}`);
      const id = narrowPair(node.cMainPack).find(
        (id) => is_main_gift(id) && (allowsPassing || !isPassing(id)),
      );
      if (id !== undefined) return { gift: marketState().flash_sale_info.get(id)!, node, position };
    }
    return undefined;
  }
}

export const offerRun = perPlayer(() => new OfferRun());

/** Whether the gift is sold in this market mode and can be bought now. */
export function is_main_gift(id: number): boolean {
  const good = getMarketGood(id);
  if (!good || getMarketEnableType() === MarketEntryType.UNABLE_NOT_CONSUME) return false;
  return (showsCashGoods() || good.cPriceType === 'GEMS') && check_buy_core(id);
}

function check_buy_core(id: number): boolean {
  const gift = marketState().flash_sale_info.get(id);
  if (!gift || gift.try_buy > 0) return false;
  return !isUsedUp(id, [id]) || (id === VIP_GOODS_ID && vipSeconds() <= 0);
}
