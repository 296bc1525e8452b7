/*
 * Runs the clothes wheel: it checks a spin, charges for it, and grants one prize plus any extras.
 * `roundOf` supplies the player's position and must come first, since it may start a new period
 * and reset the draw count that sets the price. Two step counters per kind set the odds for the
 * dog and for the clothes; both rise with every spin, and each returns to 1 when its own prize is
 * won.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { CLOTHES_BREED_LOCKED, PRICE_CHANGED, WARDROBE_FULL } from '#config/TextId';
import {
  CAPACITY,
  channelAfter,
  DOG_GRADE,
  type DrawResult,
  type DrawRound,
  oddsAt,
  PAID,
} from '#dogs/clothes/wire';
import { DOG_ITEM_OFFSET } from '#dogs/model/rules';
import type { Actor } from '#server/Feature';
import { payDiamonds } from '#server/market/goods/purchases';
import { celebrateTurntablePrize } from '#server/market/popout/index';
import { amountOf, give, pay, rewardItems } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { dayOf, startOfDay, toSeconds } from '#server/time/days';
import { countDraws } from '../drawLimits';
import { grantDog } from '../kennel/dogs';
import { giveProtection } from '../shop/index';
import { unlockedKinds } from '../unlock/index';
import { giveClothes } from './wardrobe';

/** The running period, which it starts for the player if need be. */
export function roundOf({ server, player: { clothes } }: Actor, kind: number): DrawRound {
  const days = server.table('backyard_pet_clothes/args').ROUND_DAYS;
  // Periods are fixed blocks of days shared by all players. With 7 days, day 20,000 is in round
  // 2857, which ends as day 20,006 begins.
  const round = Math.floor(dayOf(server.time.now()) / days);
  // Only the draw count starts over. `draw_ids` is kept, so odds built up in one period carry into
  // the next.
  if (clothes.round !== round) Object.assign(clothes, { round, draw_count: 0 });
  return {
    draw_id: clothes.draw_ids[kind] ?? [1, 1],
    draw_count: clothes.draw_count,
    end_time: toSeconds(startOfDay((round + 1) * days)),
    reward_info: Object.values(server.table('backyard_pet_clothes/reward_info')).map((mark) => ({
      reward_id: mark!.iRewardID,
    })),
  };
}

/** One spin of a kind's wheel. `channel` is what the player expects it to cost. */
export function draw(actor: Actor, kind: number, channel: number): DrawResult {
  const { server, player } = actor;
  const { clothes } = player;
  const { draw_id, draw_count } = roundOf(actor, kind);
  // The kind must have a row in the prize table, which `win` reads without a check, and the player
  // must have unlocked it.
  const isOffered =
    server.table('backyard_pet_clothes/other_item_prob')[kind] &&
    unlockedKinds(player).includes(String(kind));
  if (!isOffered) throw new Refused(textReason(CLOTHES_BREED_LOCKED));
  // The price depends on how many draws were made in this period, so a page loaded earlier may
  // show an old one. Refusing avoids charging a price that the player did not see.
  if (channel !== channelAfter(draw_count)) throw new Refused(textReason(PRICE_CHANGED));
  if (clothes.wardrobe.length >= CAPACITY) throw new Refused(textReason(WARDROBE_FULL));
  countDraws(actor, 'DogClothes');
  if (channel === PAID) payForDraw(actor);

  clothes.draw_count++;
  // Stored before `win`, which sets a won counter back to 1 in this new array; stored afterwards,
  // it would undo that. The odds still use the old `draw_id`: from [999, 999] the array becomes
  // [1000, 1000], and winning the dog leaves [1, 1000].
  clothes.draw_ids[kind] = [draw_id[0] + 1, draw_id[1] + 1];
  const prize = win(actor, kind, draw_id);
  // Matches the exact count, so each mark is paid once per period, on the draw that reaches it.
  const mark = Object.values(server.table('backyard_pet_clothes/reward_info')).find(
    (mark) => mark!.iScore === clothes.draw_count,
  );
  celebrateTurntablePrize(actor, prize.reward_list[0]!.type);
  return {
    type: kind,
    draw_count: clothes.draw_count,
    next_draw_id: clothes.draw_ids[kind],
    ...prize,
    ...(mark && { progress_reward_list: give(server, player, mark.iRewardID) }),
    ...(channel === PAID && { protect_reward: giveProtection(actor, 1) }),
  };
}

function payForDraw(actor: Actor): void {
  const { server, player } = actor;
  // A ticket replaces the whole price, so diamonds are charged only when there is none.
  if (amountOf(server, player, T.PET_CLOTHES_TICKET) > 0)
    pay(server, player, [{ type: T.PET_CLOTHES_TICKET, amount: 1 }]);
  else payDiamonds(actor, server.table('backyard_pet_clothes/args').BACKYARD_CLOTHES_TURNTABLE_COST);
}

/** Grants a prize. One number decides between the dog, the clothes and the rest, so that the odds shown are exact. */
function win(
  actor: Actor,
  kind: number,
  [dogStep, clothesStep]: DrawRound['draw_id'],
): Pick<DrawResult, 'reward_list'> {
  const { server, player } = actor;
  const { iRewardID, arrWeight } = server.table('backyard_pet_clothes/other_item_prob')[kind]!;
  // `steps` is the stored array itself, so writing to it also changes the `next_draw_id` that
  // `draw` returns.
  const [pool, steps] = [rewardItems(server, iRewardID), player.clothes.draw_ids[kind]!];
  const dogOdds = oddsAt(server.table('backyard_pet_clothes/sss_prob'), dogStep);
  const clothesOdds = oddsAt(server.table('backyard_pet_clothes/permanent_clothes_prob'), clothesStep);
  // Odds are in ten-thousandths. With 300 for the dog and 500 for clothes, 0 to 299 wins the dog,
  // 300 to 799 the clothes, and 800 or more something else. Odds of 10,000 or more for the dog
  // leave no room for the others.
  const lot = server.random.int(0, 9999);
  if (lot < dogOdds) {
    const { dog } = grantDog(actor, String(kind), DOG_GRADE, { isChosen: true });
    steps[0] = 1;
    // The dog has already been granted above; the pool entry is only reported, with the new dog
    // attached.
    return {
      reward_list: [{ ...pool.find(({ type }) => type === DOG_ITEM_OFFSET + kind)!, attr: dog }],
    };
  }
  if (lot < dogOdds + clothesOdds) {
    const clothes = pool.find(({ type }) => server.table('backyard_pet_clothes/clothes')[type])!;
    giveClothes(actor, clothes.type);
    steps[1] = 1;
    return { reward_list: [clothes] };
  }
  // Weights belong to the pool by position, so both lists must keep the same order. An item
  // without a weight gets 0.
  return {
    reward_list: give(server, player, [
      server.random.weighted(pool, (item) => arrWeight[pool.indexOf(item)] ?? 0),
    ]),
  };
}
