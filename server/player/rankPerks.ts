import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { DAILY_TREAT, DAILY_TREAT_TEXT } from '#config/TextId';
import type { RankBuffs } from '#player/buffs/wire';
import { text, whole } from '../check';
import type { Actor, Feature } from '../Feature';
import { isOpen } from '../gates';
import { Refused, textReason } from '../refusals';
import { postMail } from '../social/mail';
import { dayOf } from '../time/days';
import { replaceBuffs } from './buffs';
import { leaderboard } from './ranks';

declare module '../State' {
  interface PlayerState {
    /** The perk tier that the player has last seen, by leaderboard. */
    rank_tiers: Record<string, number>;
    /** The last day on which the player's dogs got the champions' treat. */
    treat_day: number;
  }
}

export type PerkRank = keyof RankBuffs;

const FEWEST_PLAYERS = 10;
/** The buffs of each leaderboard's best tier. Those of the next tiers follow. */
const PERKS: Record<PerkRank, readonly number[]> = {
  world_rank: [11010301, 11020301],
  world_pet_rank: [13010301],
};
const TREAT = [{ type: T.PreciousDogFood, amount: 1 }];

export const rankPerks: Feature = {
  newPlayer: () => ({ rank_tiers: {}, treat_day: 0 }),
  handlers: {
    'user_buff/query_rank_buff': (_, session) => {
      const { player } = session;
      const perks = Object.entries(PERKS).map(([type, buffs]) => {
        const oidx = player.rank_tiers[type] ?? -1;
        const nidx = perkTier(session, type as PerkRank);
        const ofAllTiers = [0, 1, 2].flatMap((tier) => buffs.map((buff) => buff + tier));
        const granted = nidx < 0 ? [] : buffs.map((buff) => buff + nidx);
        replaceBuffs(session.server, player, ofAllTiers, granted);
        if (type === 'world_pet_rank' && nidx === 0) sendTreat(session);
        return [type, { oidx, nidx }];
      });
      return Object.fromEntries(perks);
    },

    'user_buff/see_rank_buff': ({ type, tier }, { player }) => {
      if (!Object.hasOwn(PERKS, text(type))) throw new Refused('this leaderboard has no perks');
      player.rank_tiers[type] = whole(tier, -1, 2);
      return {};
    },
  },
};

/** The perk tier of a player's place on a leaderboard: 0 is the best, -1 is none. */
export function perkTier(actor: Actor, type: PerkRank): number {
  const { server, player } = actor;
  if (!server.leaderboards.has(type) || !isOpen(actor, 'rank')) return -1;
  const players = leaderboard(server, type);
  const place = players.indexOf(player) + 1;
  if (place === 0 || players.length < FEWEST_PLAYERS) return -1;
  const tiers = server.table('rank/reward')[type]?.['0'] ?? [];
  return tiers.findIndex(({ iLowerBound }) => place <= iLowerBound);
}

/** The best dogs of the server get a treat each day. */
function sendTreat(actor: Actor): void {
  const today = dayOf(actor.server.time.now());
  if (actor.player.treat_day === today) return;
  actor.player.treat_day = today;
  postMail(actor, {
    title: textReason(DAILY_TREAT),
    content: textReason(DAILY_TREAT_TEXT),
    reward_list: TREAT,
  });
}
