/*
 * Changes the colours and sets of the furniture in a home, and charges for them. Both kinds of
 * choice end in one `Look` per position, which `lookOf` hands out to be changed in place. A colour
 * must exist for the level that is built there now, while a set can be bought only once its area
 * is finished. What has been unlocked stays in `paid_color` or `paid_set`, so choosing it again
 * costs nothing.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { areaOfPos, COLOR_SHORT_CODE, colorStars } from '#home/data/rules';
import type { SetResult } from '#home/data/wire';
import type { ColorDoBoxUnlockWay } from '#home/tables/colors';
import { listOf, text, whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Handlers } from '#server/Feature';
import { give, pay } from '#server/player/inventory';
import { afterSkills } from '#server/player/skills';
import { Refused } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { payWithTickets } from './payWithTickets';
import { builtPositions } from './positions';
import { isAreaFinished } from './progress';
import { type Look, plainLook } from './state';
import { refusal } from './texts';

const COLOR_SUFFIXES = ['', '_a', '_b', '_c'];
const [BY_COINS, BY_TICKETS] = [1, 2] as [ColorDoBoxUnlockWay, ColorDoBoxUnlockWay];

/**
 * Coins have no entry, so a refusal for want of coins carries an undefined `ret_code`.
 */
const SHORT_CODES = {
  [T.FURNITURE_TICKET]: COLOR_SHORT_CODE.furniture,
  [T.MANSION_TICKET]: COLOR_SHORT_CODE.mansion,
  [T.ADV_MANSION_TICKET]: COLOR_SHORT_CODE.advanced,
};

export const lookHandlers: Handlers = {
  // The way and the price come from the tables, whatever `ul_type` the client names.
  'home/set_pos_color': ({ pos_id, color: wanted, mask }, session) => {
    const { server, player } = session;
    const level = builtPositions(session).get(text(pos_id))?.level;
    // The colour is an index into the suffixes: colour 2 at level 3 is looked up as the position's
    // id followed by `_3_b`.
    const piece = `${pos_id}_${level}${COLOR_SUFFIXES[whole(wanted, 0, COLOR_SUFFIXES.length - 1)]}`;
    if (!server.table('home/task_pos')[piece] || !server.table('home/color_pos')[pos_id])
      throw refusal('noLook');
    const look = lookOf(player, pos_id);
    // A client that missed the reply to its first choice still shows every colour as free.
    const color = mask === 1 && look.paid_color.length > 0 ? look.color : wanted;
    // Has to run before the look is changed, because a refused payment throws and must leave the
    // old colour in place.
    const cost = look.paid_color.includes(color) ? [] : unlockColor(session, pos_id, color);
    Object.assign(look, { color, cur_set_id: '' });
    const { [T.COIN]: gold = 0, ...tickets } = Object.fromEntries(
      cost.map(({ type, amount }) => [type, amount]),
    );
    // The zero is a default: tickets that were really spent are spread after it and override it.
    return { pos_id, color, paid_color: look.paid_color, gold, [T.FURNITURE_TICKET]: 0, ...tickets };
  },

  'home/set_pos_set': ({ set_info }, session) => ({
    set_info: listOf(set_info, (choice) => {
      // `Object` turns a null or undefined entry into an empty object, so that the destructuring
      // itself can't throw.
      const { pos_id, set_id } = Object(choice);
      return trySet(session, text(pos_id), text(set_id));
    }),
  }),

  'home/get_first_furniture_ticket': (_, { server, player }) => {
    if (player.guide.guide_first_furniture_ticket_reward) throw refusal('claimed');
    player.guide.guide_first_furniture_ticket_reward = 1;
    return { reward: give(server, player, [{ type: T.FURNITURE_TICKET, amount: 1 }]) };
  },
};

/** A position's colours and sets, to be changed in place. */
export function lookOf({ home }: PlayerState, prefix: string): Look {
  // Even a mere look-up stores an entry here, so `set_pos_color` and `wearSet` check the position
  // against the tables first.
  home.looks[prefix] ??= plainLook();
  return home.looks[prefix];
}

/** Charges for a colour, and returns what it cost. The first choice is free unless it takes tickets. */
function unlockColor(actor: Actor, prefix: string, color: number): ItemAmount[] {
  const { server, player } = actor;
  const { paid_color } = lookOf(player, prefix);
  const isFirst = paid_color.length === 0;
  const need = server.table('home/color_unlock_need')[prefix];
  const ul_type = need?.iULType === BY_TICKETS ? BY_TICKETS : BY_COINS;
  // The `!` relies on the handler, which has already refused positions without a `color_pos` row.
  const coins = Math.floor(
    server.table('home/color_pos')[prefix]!.iPrice * constant(server, 'UNLOCK_COLOR_PRICE_RATIO', 1),
  );
  const price =
    ul_type === BY_TICKETS ? need!.arrPrice[color] : { [T.COIN]: isFirst ? 0 : discounted(actor, coins) };
  // Zero amounts are dropped, so a non-empty `cost` means a real payment, which the test for a
  // first choice below depends on. A colour without a price entry costs nothing.
  const cost = Object.entries(price ?? {}).flatMap(([type, amount]) =>
    amount ? { type: Number(type), amount } : [],
  );
  payWithTickets(actor, cost, SHORT_CODES, { ul_type });

  // A first choice that was paid for leaves the plain colour as the free one.
  if (isFirst && cost.length > 0 && color !== 0) paid_color.push(0);
  // Stars come with each unlock that leaves more than one colour. A first choice of colour 2 for
  // coins gives `[2]` and no stars; paid in tickets it gives `[0, 2]`, and stars at once.
  paid_color.push(color);
  if (paid_color.length > 1) give(server, player, [{ type: T.STAR, amount: colorStars(prefix) }]);
  return cost;
}

/** Each position is refused on its own, within a successful reply. */
function trySet(actor: Actor, pos_id: string, set_id: string): SetResult {
  try {
    return { reason: '', pos_id, set_id, paid_set: wearSet(actor, pos_id, set_id).paid_set };
  } catch (error) {
    if (!(error instanceof Refused)) throw error;
    return { reason: error.reason, pos_id, set_id, paid_set: [] };
  }
}

function wearSet(actor: Actor, prefix: string, setId: string): Look {
  const { server, player } = actor;
  const pieces = Object.values(server.table('home/set')).filter((row) => row?.iLogicPos === prefix);
  if (pieces.length === 0) throw refusal('noLook');
  const look = lookOf(player, prefix);
  // A set that is already owned skips both the price and the check of the area.
  if (setId && !look.paid_set.includes(setId)) {
    const piece = pieces.find((row) => row?.cSetId === setId);
    if (!piece) throw refusal('noLook');
    if (!isAreaFinished(actor, areaOfPos(prefix))) throw refusal('areaOpen');
    // Payment comes first, so that a refusal leaves neither stars nor an entry in `paid_set`.
    pay(server, player, [{ type: piece.cCostType, amount: discounted(actor, piece.cCostAmount) }]);
    give(server, player, [{ type: T.STAR, amount: piece.cGetStar }]);
    look.paid_set.push(setId);
  }
  look.cur_set_id = setId;
  return look;
}

/**
 * Rounds down after the skills are applied. Coin prices of colours and the costs of sets pass
 * through here; ticket prices of colours don't.
 */
function discounted({ server, player }: Actor, price: number): number {
  return Math.floor(afterSkills(server, player, 'COLOR_TASK_BUFF', price));
}
