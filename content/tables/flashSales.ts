/*
 * Expands a compact list of gifts into the market tables behind the offers that pop up. One loop
 * turns each gift into its goods rows, a node that names them and an entry under its charge id.
 * Flows then list nodes by id for each need, and scenes list the needs that they may raise. The
 * training packs at the end are separate and bring their own rewards.
 */
import type { Tables } from '#config/Tables';
import { VIP_GOODS_ID } from '#market/enums';
import { MarketGoodType as Need } from '#market/marketTypes';
import type { OfferNode } from '#market/tables';
import { type Contents, forCash, forDiamonds, type Goods } from '../goods';
import { items } from '../items';
import { packLook } from '../packs';
import { rewards } from '../rewards';

/**
 * In seconds, the unit of iTimeLimitSecond.
 */
const HOUR = 3600;

/**
 * Ids need a gap after them, because id + 1 is taken by the diamond variant.
 */
interface Gift {
  /** The goods id of the cash variant and of its node. The diamond variant has the next id. */
  id: number;
  /**
   * Sets the charge id and the diamond price as well as the cash price.
   */
  yuan: number;
  /**
   * Passed on next to the price, as it stands for cash and times ten for diamonds.
   */
  worth: number;
  look: ReturnType<typeof packLook>;
  /**
   * Any diamonds in here rule out a diamond variant.
   */
  contents: Contents;
  /** How long it stays on offer. A gift without hours only pops up. */
  hours?: number;
  /**
   * Ids of other gifts to attach to this one's node, as 3130 does with 3610.
   */
  attached?: number[];
}

// biome-ignore format: a table reads best with one gift per line
const GIFTS: readonly Gift[] = [
  { id: 3110, yuan: 1, worth: 6, look: packLook('strength', '元气补给', 'Quick Boost'), contents: { strength: 30 } },
  { id: 3120, yuan: 6, worth: 20, look: packLook('strength', '活力礼包', 'Energy Pack'), contents: { strength: 80, coin: 40_000 }, hours: 2 },
  { id: 3130, yuan: 18, worth: 66, look: packLook('strength', '活力大礼包', 'Mega Energy Pack'), contents: { diamond: 100, strength: 220, coin: 120_000 }, hours: 4, attached: [3610] },
  { id: 3210, yuan: 1, worth: 6, look: packLook('gold', '金币补给', 'Pocket Money'), contents: { coin: 50_000 } },
  { id: 3220, yuan: 6, worth: 24, look: packLook('gold', '装修礼包', 'Builder’s Pack'), contents: { strength: 20, coin: 200_000 }, hours: 2 },
  { id: 3230, yuan: 30, worth: 128, look: packLook('gold', '富豪礼包', 'Tycoon’s Pack'), contents: { diamond: 150, coin: 1_000_000, furniture_ticket: 5 }, hours: 4 },
  { id: 3310, yuan: 1, worth: 6, look: packLook('food', '加餐时间', 'Snack Time'), contents: { dog_food: 500 } },
  { id: 3320, yuan: 6, worth: 21, look: packLook('food', '狗粮礼包', 'Dinner Pack'), contents: { dog_food: 1500, dog_ticket: 1 }, hours: 2 },
  { id: 3330, yuan: 18, worth: 68, look: packLook('food', '狗狗盛宴', 'Dog Feast'), contents: { diamond: 80, dog_food: 4000, dog_ticket: 3 }, hours: 4 },
  { id: 3410, yuan: 6, worth: 15, look: packLook('gems', '闪亮礼包', 'Sparkle Pack'), contents: { diamond: 130, coin: 20_000 }, hours: 2 },
  { id: 3420, yuan: 30, worth: 80, look: packLook('gems', '璀璨礼包', 'Dazzle Pack'), contents: { diamond: 660, strength: 30, coin: 80_000 }, hours: 4 },
  { id: 3610, yuan: 12, worth: 50, look: packLook('value', '超值礼包', 'Super Value Pack'), contents: { strength: 60, coin: 240_000, dog_food: 1400 }, hours: 6 },
  { id: 3910, yuan: 6, worth: 18, look: packLook('tickets', '家具礼包', 'Furniture Pack'), contents: { coin: 30_000, furniture_ticket: 8 }, hours: 2 },
  { id: 4110, yuan: 12, worth: 30, look: packLook('tickets', '别墅礼包', 'Mansion Pack'), contents: { coin: 50_000, mansion_ticket: 10 }, hours: 2 },
  { id: 4210, yuan: 18, worth: 45, look: packLook('tickets', '尊享别墅礼包', 'Grand Mansion Pack'), contents: { coin: 50_000, adv_mansion_ticket: 6 }, hours: 2 },
];

/** Gifts of one price share a charge id. */
const chargeOf = ({ yuan }: Gift): number => 9000 + yuan;

/** The smallest gifts are no cheaper than the same goods in the shop, or else they would be bought every day. */
const diamondsFor = ({ yuan }: Gift): number => Math.max(50, 20 * yuan);

/**
 * The loop below fills these three records, so it has to run before they are exported.
 */
const goods: Record<number, Goods> = {};
/**
 * Node 6001 has no entry in GIFTS. It is written by hand so that the MONTH_VIP flow has something
 * to point to.
 */
const nodes: Record<number, OfferNode> = { 6001: { cMainPack: [VIP_GOODS_ID] } };
const charges: Record<number, Record<number, number>> = {};
// Gift 3120 costs 6 yuan under charge 9006 and gets a twin, 3121, for max(50, 20 × 6) = 120
// diamonds. Its node lists both, and each lasts 7200 seconds. Gift 3130 contains diamonds, so it
// gets a cash row only.
for (const gift of GIFTS) {
  const { id, yuan, worth, look, contents, hours = 0, attached = [] } = gift;
  // Shared by both variants, so they have the same look, limits and duration. Without hours, the
  // path id and the time limit are both 0.
  const sale = {
    ...look,
    iLimit: 1,
    iDaily: 1,
    iGiftPackPathID: hours ? 1 : 0,
    iTimeLimitSecond: hours * HOUR,
  };
  // The row is keyed by the gift's own id, while the charge id inside it is shared by price.
  // Spreading sale last lets its fields win over those from forCash.
  goods[id] = { ...forCash(chargeOf(gift), yuan, worth, contents), ...sale };
  // Diamonds aren't sold for diamonds.
  if (!contents.diamond) goods[id + 1] = { ...forDiamonds(diamondsFor(gift), worth * 10, contents), ...sale };
  // This test must mirror the one above, or the node would name a diamond variant that has no
  // goods row.
  nodes[id] = { cMainPack: contents.diamond ? [id] : [id, id + 1], cAttachedPackID: attached };
  // Adds to what earlier gifts of this price left, where a plain assignment would drop them.
  // Charge 9006 ends up with 3120, 3220, 3320, 3410 and 3910. For the first gift of a price,
  // spreading undefined adds nothing.
  charges[chargeOf(gift)] = { ...charges[chargeOf(gift)], [id]: 1 };
}

/**
 * The trailing ids are node ids and keep their order, which runs from the cheapest gift to the
 * dearest in the flows below. MONTH_VIP and REAL_VALUE are written out instead because they have
 * no title icon, and REAL_VALUE also has a count of 0.
 */
const flow = (short: keyof typeof items, iProbOnLack: number, ...cGuideFlow: number[]) => ({
  cGuideFlow,
  iCnt: 1,
  iProbOnLack,
  cLackPopTitle: items[short].icon,
});

/**
 * The struck price is derived: 120 gives 300, and an odd price would give a fraction. Rows 2 and 3
 * share type 2 and split its levels into 0 to 19 and 20 to 999, with neither a gap nor an overlap.
 */
const training = (
  iPopingType: number,
  iRewardID: number,
  from: number,
  to: number,
  iSellingPrice: number,
) => ({
  iPopingType,
  cPopingLevel: [from, to] as const,
  cTitleResource: 'market/pack_train.png',
  iRewardID,
  iSellingPrice,
  iOriginalPrice: iSellingPrice * 2.5,
});

/** The gifts that pop up, and when they do. */
export default {
  'market/item_market': goods,
  'market/guide_pop_node_new': nodes,
  'market/new_diamond_market': charges,

  'market/guide_pop_flow_new': {
    [Need.SINGLE_STRENGTH]: flow('strength', 5000, 3110, 3120, 3130),
    [Need.SINGLE_GOLD]: flow('coin', 10_000, 3210, 3220, 3230),
    [Need.SINGLE_DOGFOOD]: flow('dog_food', 10_000, 3310, 3320, 3330),
    [Need.SINGLE_DIAMOND]: flow('diamond', 10_000, 3410, 3420),
    [Need.MONTH_VIP]: { cGuideFlow: [6001], iCnt: 1, iProbOnLack: 2000 },
    [Need.REAL_VALUE]: { cGuideFlow: [3610], iCnt: 0, iProbOnLack: 10_000 },
    [Need.SINGLE_FURNITURE_TICKET]: flow('furniture_ticket', 10_000, 3910),
    [Need.MANSION_TICKET]: flow('mansion_ticket', 10_000, 4110),
    [Need.ADV_MANSION_TICKET]: flow('adv_mansion_ticket', 10_000, 4210),
  } satisfies Tables['market/guide_pop_flow_new'],

  'market/scene_pop_flow': {
    1: { iProb: 800, cPossGuideFlow: [Need.SINGLE_STRENGTH, Need.MONTH_VIP, Need.REAL_VALUE] },
    2: { iProb: 800, cPossGuideFlow: [Need.SINGLE_GOLD, Need.REAL_VALUE, Need.WEEK_CARD] },
    3: { iProb: 800, cPossGuideFlow: [Need.SINGLE_DOGFOOD, Need.WEEK_DOG_CARD] },
  } satisfies Tables['market/scene_pop_flow'],

  ...rewards({
    20001: { bone_ss: 30, bone_sss: 10, bone_ssss: 3 },
    20002: { secret_food: 20, dog_food: 600 },
    20003: { secret_food: 60, dog_food: 1500 },
    20004: { precious_food: 10, secret_food: 20, dog_food: 1000 },
  }),
  'level_poping/poping_content': {
    1: training(1, 20001, 0, 999, 120),
    2: training(2, 20002, 0, 19, 100),
    3: training(2, 20003, 20, 999, 260),
    4: training(3, 20004, 0, 999, 300),
  } satisfies Tables['level_poping/poping_content'],
};
