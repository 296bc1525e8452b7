/*
 * Counts the ads a player watches at each position and pays strength for two of them. `catchUp`
 * swaps in an empty count when the day changes; the handlers don't compare days themselves, so
 * they depend on it having run first. `strengthOffer` supplies the amount and daily limit, and
 * positions without an offer are counted but pay nothing.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { NO_ADS_LEFT } from '#config/TextId';
import { AD_POS } from '#platform/AD_POS';
import { whole } from '#server/check';
import { constant } from '#server/constant';
import type { Actor, Feature } from '#server/Feature';
import { give, rewardItems } from '#server/player/inventory';
import { afterSkills } from '#server/player/skills';
import { Refused, textReason } from '#server/refusals';
import { dayOf } from '#server/time/days';

declare module '#server/State' {
  interface PlayerState {
    /** How many ads were watched on `day`, by position. */
    ad_views: { day: number; counts: Record<number, number> };
  }
}

const NO_STRENGTH_REWARD = 807;

/** Counts watched ads per day. The two strength ads give strength, up to a daily limit. */
export const ads: Feature = {
  newPlayer: () => ({ ad_views: { day: 0, counts: {} } }),

  gates: { video: true },

  catchUp: ({ server, player }) => {
    const day = dayOf(server.time.now());
    if (player.ad_views.day !== day) player.ad_views = { day, counts: {} };
  },

  handlers: {
    'ad/get_ad_cnt': ({ pos }, { player }) => ({ pos, cnt: player.ad_views.counts[position(pos)] ?? 0 }),

    'ad/view_ad': ({ pos }, session) => {
      const { server, player } = session;
      const { counts } = player.ad_views;
      const watched = counts[position(pos)] ?? 0;
      const offer = strengthOffer(session, pos);
      // Refusing before the count is raised leaves it unchanged. With a limit of 5, a count of 4
      // still passes and becomes 5, and the next view is refused.
      if (offer && watched >= offer.limit) throw new Refused(textReason(NO_ADS_LEFT));
      counts[pos] = watched + 1;
      return { pos, reward: offer ? give(server, player, [{ type: T.STRENGTH, amount: offer.amount }]) : [] };
    },
  },
};

const position = (pos: AD_POS): number => whole(pos, 0, AD_POS.LOAD_AD_TOTAL - 1);

function strengthOffer(
  { server, player }: Actor,
  pos: AD_POS,
): { amount: number; limit: number } | undefined {
  // The two ads pass opposite default limits to `constant`: infinity here, 0 for the other. A
  // limit of 0 refuses even the first view, as 0 >= 0. Only the other ad's amount goes through
  // `afterSkills`.
  if (pos === AD_POS.NORMAL_STRENGTH_AD) {
    const amount = constant(server, 'VIDEO_STRENGTH_WATCH_GOT', 0);
    return { amount, limit: constant(server, 'VIDEO_STRENGTH_WATCH_LIMIT', Number.POSITIVE_INFINITY) };
  }
  if (pos !== AD_POS.NO_STRENGTH_AD) return undefined;
  const amount = rewardItems(server, NO_STRENGTH_REWARD)[0]?.amount ?? 0;
  return {
    amount: afterSkills(server, player, 'AD_VIDEO_BUFF', amount),
    limit: constant(server, 'STRENGTH_AD_CNT', 0),
  };
}
