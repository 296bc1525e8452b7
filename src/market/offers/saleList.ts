import { getGeneralConfig } from '#config/getGeneralConfig';
import { getModuleSwitch } from '#config/ModuleSwitchMgr';
import { can_show_good, narrowPair } from '../goods/availability';
import { marketState } from '../marketState';
import { MarketGoodType } from '../marketTypes';
import { pop_gift_change_info } from './flow';
import { nodesOf, offerRun } from './OfferRun';

/** A gift on offer, and the key of the flow that it comes from. */
export interface Sale {
  id: number;
  type: number;
  end_time: number;
}

const { SINGLE_STRENGTH, SINGLE_GOLD, SINGLE_DOGFOOD, SINGLE_DIAMOND } = MarketGoodType;

function offeredIn(type: number): number[] {
  return nodesOf(type).flatMap(({ cMainPack }) => narrowPair(cMainPack).filter(can_show_good));
}

/** The gifts on offer: at most one per flow, in the order of the flows. */
export function get_flash_sale_list(): Sale[] {
  const sales: Sale[] = [];
  for (const type of Object.keys(getGeneralConfig('market/guide_pop_flow_new') ?? {}).map(Number)) {
    const id = offeredIn(type).find((id) => !sales.some((sale) => sale.id === id));
    if (id !== undefined) sales.push({ id, type, end_time: marketState().flash_sale_info.get(id)!.end_time });
  }
  return sales;
}

export function has_flash_sale_gifts(): boolean {
  const nodes = Object.values(getGeneralConfig('market/guide_pop_node_new') ?? {});
  return nodes.some((node) => node?.cMainPack.some(can_show_good));
}

export function get_sale_id_by_type(type: number): number | undefined {
  return offeredIn(type)[0];
}

/** Puts the next gift of a flow on offer without showing it, if the server keeps the list filled. Returns its id. */
export function refillFlow(type: number): number | undefined {
  if (getModuleSwitch('GIFT_LIST_POP_FIRST') !== 1) return undefined;
  const id = offerRun().get_next_flash_sale_gift_by_type(type)?.goods_id;
  if (id !== undefined) pop_gift_change_info(id);
  return id;
}

/** Refills each basic flow that has nothing on offer. */
export function checkShowFlashSaleGifts(): void {
  for (const type of [SINGLE_STRENGTH, SINGLE_GOLD, SINGLE_DOGFOOD, SINGLE_DIAMOND]) {
    if (getModuleSwitch('GIFT_LIST_POP_FIRST') === 1 && get_sale_id_by_type(type) === undefined)
      refillFlow(type);
  }
}
