/*
 * Handles the requests of the marble activity: refreshing the shop, buying, selling, claiming
 * score rewards and choosing a free marble. Marbles that are bought or chosen enter the bag
 * through `arrival`, which merges them and reports the bag, shop and score afterwards. Handlers
 * check the request and the room in the bag before they take payment or use up refreshes. Sales
 * earn points in the season, and these points drive both the ranking and the score rewards.
 */
import { RefreshType } from '#activity/marbles/enums';
import { donutsOnSale } from '#activity/marbles/rules';
import type { MarbleScore } from '#activity/marbles/wire';
import { MARBLE_GONE, MARBLES, MARBLES_CHANGED, REWARD_NOT_CLAIMABLE } from '#config/TextId';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { addPoints } from '#server/neighbours/rivals';
import { claimStep, trackStates } from '#server/player/rewardTrack';
import { Refused, textReason } from '#server/refusals';
import type { LittleActivity } from '../framework/LittleActivity';
import { scoreTrack } from '../framework/tiers';
import { addMarble, bagRecord, handbookOf, requireCell } from './bag';
import { emptyShop, payMarble, payRefresh, refreshType, restock, shopOf, shopRecord } from './shop';

/**
 * Points are added under this name and read back through `activity.season`, so both must stay the
 * same.
 */
const SEASON = 'marbles';

const activity: LittleActivity = {
  season: SEASON,
  par: 90,
  title: MARBLES,
  tiers: (server) =>
    server
      .table('marbles_handbook/reward_info')
      .map(({ iScore, iRewardID }) => ({ needed: iScore, reward: iRewardID })),
};

/** Players collect donuts in capsules, merge three equal ones into a better one, and sell them for points. */
export const marbles: Feature = {
  newPlayer: () => ({ marble_bag: {}, marble_handbook: [], marble_shop: emptyShop() }),

  littleActivities: { marbles_handbook: activity },

  handlers: {
    'marbles_handbook/query_shop': (_, session) => shopRecord(session),
    'marbles_handbook/marbles_bag': (_, session) => bagRecord(session),
    'marbles_handbook/query_score': (_, session) => scoreRecord(session),

    'marbles_handbook/refresh_shop': ({ next_refreshed_cnt, refresh_type }, session) => {
      const shop = shopOf(session);
      const offered = refreshType(session);
      // After 4 refreshes the client must ask for number 5. If the same request arrives again, the
      // shop expects 6 and refuses it, so nobody pays twice. The type must also match what is
      // offered now.
      if (whole(next_refreshed_cnt) !== shop.refreshes + 1 || refresh_type !== offered)
        throw new Refused(textReason(MARBLES_CHANGED));
      // A client that sends NONE while NONE is offered passes the check above, so this case needs
      // its own refusal.
      if (offered === RefreshType.NONE) throw new Refused(textReason(MARBLES_CHANGED));
      payRefresh(session);
      shop.refreshes++;
      // `refreshes` numbers the requests, while `counted` is what free marbles use up, so the two
      // drift apart.
      shop.counted++;
      restock(session);
      return shopRecord(session);
    },

    'marbles_handbook/buy_marble': ({ index }, session) => {
      // New marbles have arrived since the player looked: they would pay for one that they haven't seen.
      if (session.server.time.now() >= session.player.marble_shop.until)
        throw new Refused(textReason(MARBLES_CHANGED));
      const { stock } = shopOf(session);
      // A slot is deleted once it is bought, so a second purchase of it finds nothing.
      const marble = stock[whole(index)];
      if (!marble) throw new Refused(textReason(MARBLE_GONE));
      // Refuses a full bag before payment. This holds even if the marble would complete three
      // equal ones, since it needs a cell before it can merge.
      requireCell(session);
      payMarble(session);
      delete stock[index];
      return { ...arrival(session, marble), buy_shop_index: index, buy_marble_id: marble };
    },

    'marbles_handbook/sell_marble': ({ index }, session) => {
      const { server, player } = session;
      const row = handbookOf(server)[player.marble_bag[whole(index)] ?? 0];
      // Covers an empty cell, an id without a row and a marble whose `iSole` is 0.
      if (!row?.iSole) throw new Refused(textReason(MARBLE_GONE));
      // Only the bag loses the marble. Its handbook entry stays, and so does the cell that the
      // entry opened.
      delete player.marble_bag[index];
      addPoints(server, player, SEASON, row.iStar);
      return { score_data: scoreRecord(session) };
    },

    'marbles_handbook/get_score_reward': ({ index }, session) => {
      // The claim comes first, so that the score record built after it takes it into account.
      const reward_list = claimStep(session, scoreTrack(session, activity), index);
      return { ...scoreRecord(session), reward_index: index, reward_list };
    },

    'marbles_handbook/get_free_marble_list': (_, session) => ({ free_list: freeMarbles(session) }),

    'marbles_handbook/select_free_marble': ({ marble_id }, session) => {
      // `freeMarbles` itself refuses if too few refreshes have been counted, so this line checks
      // both the right to choose and the choice.
      if (!freeMarbles(session).includes(whole(marble_id)))
        throw new Refused(textReason(REWARD_NOT_CLAIMABLE));
      requireCell(session);
      // Subtracts instead of resetting, so surplus refreshes carry over: with 12 counted and 10
      // required, 2 remain.
      session.player.marble_shop.counted -= required(session);
      return arrival(session, marble_id);
    },
  },
};

function arrival(session: Actor, marble: number) {
  // Must run before the records below are built, since merges change the bag and may open cells.
  const landed = addMarble(session, marble);
  return {
    ...landed,
    bag_data: bagRecord(session),
    shop_data: shopRecord(session),
    score_data: scoreRecord(session),
  };
}

function scoreRecord(actor: Actor): MarbleScore {
  const track = scoreTrack(actor, activity);
  // Follows the order of the table's rows, as do the track's steps, so an index means the same
  // reward in both.
  const reward_ids = actor.server.table('marbles_handbook/reward_info').map(({ iRewardID }) => iRewardID);
  return { score: track.count, status: trackStates(track), reward_ids };
}

const required = ({ server }: Actor): number =>
  server.table('marbles_handbook/args').MARBLES_UNIVERSAL_HOODLE_REQUIRED;

/** The free marbles to choose from: the second level of every donut on sale. */
function freeMarbles(actor: Actor): number[] {
  // Throws instead of returning an empty list, so merely asking for the choices too early is
  // refused as well.
  if (shopOf(actor).counted < required(actor)) throw new Refused(textReason(REWARD_NOT_CLAIMABLE));
  const { handbook_cnt, star_cnt } = bagRecord(actor);
  // Relies on consecutive ids for the levels of a donut: one on sale as 11 is offered as 12.
  return donutsOnSale(handbookOf(actor.server), handbook_cnt, star_cnt).map((id) => id + 1);
}
