/*
 * Carries out a paid draw on one collection and reports what it changed. Tickets and diamonds are
 * settled first, then each draw changes the fragments in turn, and at the end progress is compared
 * with a snapshot taken before the first draw. The adults are equipped last, so that they get the
 * final state of the collection.
 */
import type { KindRules } from '#dogs/accessories/rules';
import {
  DRAWS,
  type PriceDelta,
  type RollMode,
  type RollReply,
  type RollResult,
} from '#dogs/accessories/wire';
import { gambleKindOf } from '#dogs/drawLimits/rules';
import { whole } from '#server/check';
import type { Actor } from '#server/Feature';
import { payDiamonds } from '#server/market/goods/purchases';
import { amountOf, give, pay } from '#server/player/inventory';
import { countDraws } from '../drawLimits';
import { adultsOf } from '../kennel/dogs';
import { equip, fragmentsFor, mostFragments, progressOf } from './collection';

declare module '#config/Tables' {
  interface Tables {
    /** What a draw brings: an item of a quality, or else a reward. Finished collections get the reward too. */
    'dog_develop/prizes': readonly { iWeight: number; iQuality?: number; iReward: number }[];
  }
}

/** Draws once or ten times. Missing tickets are paid in diamonds. */
export function roll(actor: Actor, rules: KindRules, mode: RollMode): RollReply {
  const { server, player } = actor;
  const { TICKET_ITEM_TYPE: type, TICKET_COST } = rules.args;
  // `mode` is a choice from the request, not the number of draws; DRAWS translates it.
  const count = DRAWS[whole(mode, 1, 2) as RollMode];
  countDraws(actor, gambleKindOf(rules.kind), count);
  // Uses as many tickets as the player has, up to the number of draws. Ten draws with 3 tickets
  // cost those 3 and 7 times TICKET_COST. Diamonds go first, so if that payment throws, the
  // tickets are still there.
  const tickets = Math.min(count, amountOf(server, player, type));
  payDiamonds(actor, (count - tickets) * TICKET_COST);
  pay(server, player, [{ type, amount: tickets }]);

  // Has to be taken before the draws, which change the fragments that progress is read from.
  const before = rules.keys.map((key) => [key, progressOf(actor, rules, key)] as const);
  const result = Array.from({ length: count }, () => draw(actor, rules));
  const price_delta: Record<string, PriceDelta> = {};
  for (const [key, origin] of before) {
    const current = progressOf(actor, rules, key);
    const delta = rules.worthOf(current) - rules.worthOf(origin);
    // Lists only keys whose worth rose, so fragments that do not yet raise it show up in `result`
    // but not here.
    if (delta > 0) price_delta[key] = { origin, current, delta };
  }
  for (const dog of adultsOf(player)) equip(actor, dog);
  return { ret_code: 0, price_delta, result };
}

function draw({ server, player }: Actor, rules: KindRules): RollResult {
  const { fragments } = player.collections[rules.kind];
  const most = mostFragments(rules);
  // Worked out anew for each draw, so a key that is filled up early in a batch of ten cannot be
  // picked by the later draws.
  const unfinished = rules.keys.filter((key) => (fragments[key] ?? 0) < most);
  const { iQuality: quality, iReward } = server.random.weighted(
    server.table('dog_develop/prizes'),
    ({ iWeight }) => iWeight,
  );
  if (!quality || unfinished.length === 0) return { item_list: give(server, player, iReward) };
  const key = server.random.pick(unfinished);
  // Fragments beyond the maximum are lost: with a maximum of 100, 95 held and 10 drawn, the player
  // ends at 100.
  fragments[key] = Math.min(most, (fragments[key] ?? 0) + fragmentsFor(rules, quality));
  return { [rules.kind]: { [rules.isPerTrait ? 'char_type' : 'dog_type']: key, quality } };
}
