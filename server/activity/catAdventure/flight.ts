import { AdventureState, SkipType } from '#activity/catAdventure/enums';
import { parseBalloons, type ShowColumn, topLevel } from '#activity/catAdventure/rules';
import type { CatAdventureData } from '#activity/catAdventure/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import type { Actor } from '#server/Feature';
import { amountOf, rewardItems } from '#server/player/inventory';
import { dayOf } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    cat_flight: {
      /** 0 on the ground. */
      level: number;
      state: AdventureState;
      /** What the last balloon held, and all together. */
      last: ItemAmount[];
      rewards: ItemAmount[];
      /** How often the eagle has been driven away. */
      revives: number;
    };
    cat_energy: {
      day: number;
      spent: number;
      /** The number of rewards that have been claimed for it. */
      claimed: number;
      /** Whether an ad has driven the eagle away today. */
      ad_used: boolean;
    };
  }
}

export const onTheGround = () => ({
  level: 0,
  state: AdventureState.NORMAL,
  last: [] as ItemAmount[],
  rewards: [] as ItemAmount[],
  revives: 0,
});

export const newEnergyDay = (day: number) => ({ day, spent: 0, claimed: 0, ad_used: false });

export const argsOf = ({ server }: Actor) => server.table('cat_adventure/args');
export const topOf = ({ server }: Actor) => topLevel(server.table('cat_adventure/height_reward'));

/** How the eagle can be driven away now. */
export function skipTypeOf(actor: Actor): SkipType {
  const { cat_flight, cat_energy } = actor.player;
  const { FREE_MAX_CNT, PAY_MAX_CNT } = argsOf(actor);
  if (cat_flight.revives < FREE_MAX_CNT) return SkipType.FREE;
  if (cat_flight.revives >= FREE_MAX_CNT + PAY_MAX_CNT) return SkipType.NONE;
  return cat_energy.ad_used ? SkipType.PAY : SkipType.AD;
}

export const activityItems = ({ server, player }: Actor): ItemAmount[] =>
  [T.DRAGON_FLY, T.DART].map((type) => ({ type, amount: amountOf(server, player, type) }));

export function recordOf(actor: Actor): CatAdventureData {
  const { level, state, last, rewards, revives } = actor.player.cat_flight;
  const { spent, claimed } = actor.player.cat_energy;
  const { FREE_MAX_CNT, PAY_MAX_CNT, LEVEL_HEIGHT, CAT_ADVENTURE_FINAL_REWARD_ID } = argsOf(actor);
  return {
    adventure_state: state,
    level,
    height: level * LEVEL_HEIGHT,
    activity_items: activityItems(actor),
    level_reward_list: [...last],
    reward_list: [...rewards],
    ...(level >= topOf(actor) && {
      max_level_reward_list: rewardItems(actor.server, CAT_ADVENTURE_FINAL_REWARD_ID),
    }),
    revive_cnt: FREE_MAX_CNT + PAY_MAX_CNT - revives,
    skip_type: skipTypeOf(actor),
    day_cost: spent,
    last_award_index: claimed - 1,
  };
}

/** Opens a balloon of the current level: the eagle, or a reward. Returns whether it was a reward. */
export function openBalloon({ server, player: { cat_flight: flight } }: Actor): boolean {
  const row = server.table('cat_adventure/height_reward')[flight.level]!;
  if (server.random.int(0, 9999) < row.iEagleOdds) {
    Object.assign(flight, { state: AdventureState.FAIL, last: [] });
    return false;
  }
  const columns = Object.entries(server.table('cat_adventure/reward_map')) as [string, ShowColumn][];
  const [type, column] = server.random.weighted(
    columns,
    (entry) => row.arrWeight[columns.indexOf(entry)] ?? 0,
  );
  const won = { type: Number(type), amount: parseBalloons(row[column])[0]!.amount };
  flight.rewards = withItem(flight.rewards, won);
  flight.last = [won];
  return true;
}

/** What the player takes home: all of it and the top's reward from there, or half of it from the eagle. */
export function takings(actor: Actor): ItemAmount[] {
  const { level, state, rewards } = actor.player.cat_flight;
  const { CAT_ADVENTURE_FINAL_REWARD_ID } = argsOf(actor);
  if (state === AdventureState.FAIL)
    return rewards
      .map(({ type, amount }) => ({ type, amount: Math.floor(amount / 2) }))
      .filter(({ amount }) => amount > 0);
  const top = level >= topOf(actor) ? rewardItems(actor.server, CAT_ADVENTURE_FINAL_REWARD_ID) : [];
  return top.reduce(withItem, rewards);
}

/** Adds to the amount of a type, or adds the type. */
function withItem(items: readonly ItemAmount[], added: ItemAmount): ItemAmount[] {
  if (!items.some(({ type }) => type === added.type)) return [...items, { ...added }];
  return items.map(({ type, amount }) => ({
    type,
    amount: amount + (type === added.type ? added.amount : 0),
  }));
}

/** Starts counting the day's energy again. */
export function startDay({ server, player }: Actor): void {
  const day = dayOf(server.time.now());
  if (player.cat_energy.day !== day) player.cat_energy = newEnergyDay(day);
}
