/*
 * Counts the coins that members gain and turns the family's total for the day into rewards that
 * each member claims separately. catchUp notes a player's coins, afterRequest adds the gain since
 * then to their score, and welfareOf sums the scores of the present members. Claims are stored
 * with the day they belong to, so nothing has to reset them at midnight: claimedToday ignores
 * those of another day.
 */
import { WELFARE_NOT_CLAIMABLE } from '#config/TextId';
import { FamilyRet, WelfareStatus } from '#family/enums';
import type { FamilyWelfare } from '#family/wire';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { addPoints, seasonScore } from '#server/neighbours/rivals';
import { give, rewardItems } from '#server/player/inventory';
import type { PlayerState } from '#server/State';
import { type Season, seasonAt, seasonNow } from '#server/time/seasons';
import { requireMember } from './authority';
import { familyOf, refused } from './families';
import { playersOf } from './records';

declare module '#server/State' {
  interface PlayerState {
    /** The day whose welfare list the player has seen, and the rewards claimed on it by index. */
    family_welfare: { day: number; claimed: number[] };
  }
}

/** The coins that an ordinary player earns in a day. */
const PAR = 170_000;

/** What each player had when their request came. */
const coinsBefore = new WeakMap<PlayerState, number>();

/** The coins that a family's members earn in a day unlock rewards for each of them. */
export const welfare: Feature = {
  newPlayer: () => ({ family_welfare: { day: 0, claimed: [] } }),

  catchUp: ({ player }) => void coinsBefore.set(player, player.coin),

  afterRequest: ({ server, player }) => {
    // Only the net gain of a request counts: from 1,000 coins to 1,500 adds 500, while a request
    // that ends with fewer coins adds nothing and takes nothing away. Without a noted amount the
    // gain is 0.
    const earned = player.coin - (coinsBefore.get(player) ?? player.coin);
    if (earned > 0 && familyOf({ server, player })) addPoints(server, player, 'family_welfare', earned);
  },

  handlers: {
    'family/welfare_info': (_, session) => {
      session.player.family_welfare = { day: today(session).number, claimed: claimedToday(session) };
      return welfareOf(session);
    },

    'family/claim_welfare': ({ index }, session) => {
      const { server, player } = session;
      requireMember(session);
      const { number: day } = today(session);
      // The player's list is from another day, so the index may refer to a reward they haven't
      // seen as it is now. Nothing is given; the reply brings today's list, and from then on a
      // claim goes through.
      if (player.family_welfare.day !== day) {
        player.family_welfare = { day, claimed: [] };
        return { ...welfareOf(session), ret_code: FamilyRet.FAMILY_WELFARE_REFRESH, reward_list: [] };
      }
      const reward = welfareOf(session).list[whole(index)];
      // Covers locked and claimed rewards, and also an index beyond the list, where reward is
      // undefined.
      if (reward?.status !== WelfareStatus.CLAIMABLE)
        throw refused(FamilyRet.INVALID_PARAM, WELFARE_NOT_CLAIMABLE);
      player.family_welfare.claimed.push(index);
      const reward_list = give(server, player, reward.reward_list);
      // Welfare isn't earned money.
      coinsBefore.set(player, player.coin);
      return { ...welfareOf(session), ret_code: FamilyRet.OK, reward_list };
    },
  },
};

function welfareOf(actor: Actor): FamilyWelfare {
  const { server } = actor;
  const { family } = requireMember(actor);
  const day_money = playersOf(server, family).reduce(
    (sum, one) => sum + seasonScore(server, one, today(actor), PAR),
    0,
  );
  const claimed = claimedToday(actor);
  // A claim outranks the total, so a reward stays claimed even if the total falls when a member
  // leaves. With 500,000 coins, an unclaimed reward for 300,000 is claimable and one for 600,000
  // is locked.
  const list = server.table('family/welfare').map(({ iMoney, iReward }, i) => ({
    condition: iMoney,
    status: claimed.includes(i)
      ? WelfareStatus.CLAIMED
      : day_money >= iMoney
        ? WelfareStatus.CLAIMABLE
        : WelfareStatus.LOCKED,
    reward_list: rewardItems(server, iReward),
  }));
  return { day_money, list };
}

/** Whether a reward waits for the player. */
export function hasWelfare(actor: Actor): boolean {
  // familyOf has to be asked first, because welfareOf requires a membership and this check must
  // also work for players without one.
  return !!familyOf(actor) && welfareOf(actor).list.some(({ status }) => status === WelfareStatus.CLAIMABLE);
}

function claimedToday(actor: Actor): number[] {
  const { day, claimed } = actor.player.family_welfare;
  return day === today(actor).number ? claimed : [];
}

function today({ server }: Actor): Season<'family_welfare'> {
  return seasonAt('family_welfare', seasonNow(server));
}
