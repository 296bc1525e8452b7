/*
 * Pays out ad boxes from the `ad/market` table and keeps each player's progress in `ad_boxes`.
 * `boxOf` reads a box's record for today, and `offerOf` turns it into the next reward and its
 * time; the badge, the info reply and the claim check all rely on that. A claim writes new records
 * for the whole table, since it also delays the other boxes.
 */
import { ALL_CLAIMED_TODAY, NOT_READY_YET } from '#config/TextId';
import { RedPointType } from '#hud/badges/enums';
import type { AdMarketRow } from '#market/adMarket/adMarket';
import type { AdOffer } from '#market/adMarket/wire';
import { whole } from '#server/check';
import type { Feature } from '#server/Feature';
import type { GameServer } from '#server/GameServer';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { dayOf } from '#server/time/days';

interface BoxState {
  /** How many of its rewards were claimed on `day`. */
  taken: number;
  day: number;
  /** When the next claim is allowed, in seconds. */
  nextTime: number;
}

declare module '#server/State' {
  interface PlayerState {
    ad_boxes: Record<number, BoxState>;
  }
}

/** Cooldowns after a claim, in seconds: of the claimed box, and of all others. */
const OWN_COOLDOWN = 1800;
/**
 * Also the threshold in `offerOf`: only a longer remaining wait gives `cd_type` 1.
 */
const SHARED_COOLDOWN = 30;

/** Boxes that reward watching an ad. Each gives its rewards in order, and starts over every day. */
export const adMarket: Feature = {
  newPlayer: () => ({ ad_boxes: {} }),

  badges: {
    [RedPointType.AD_MARKET]: ({ server, player }) =>
      boxes(server)
        .map((box) => offerOf(server, player, ...box))
        .some(
          (offer) => offer.next_receive_index >= 0 && offer.next_receive_time <= server.time.now() / 1000,
        ),
  },

  handlers: {
    'ad_market/info': (_, { server, player }) => ({
      ad_info: boxes(server).map(([id, row]) => offerOf(server, player, id, row)),
    }),

    'ad_market/claim': ({ ad_id, index }, { server, player }) => {
      const box = boxes(server).find(([id]) => id === whole(ad_id));
      if (!box) throw new Refused(textReason(ALL_CLAIMED_TODAY));
      const { next_receive_index, next_receive_time } = offerOf(server, player, ...box);
      const now = server.time.now();
      const isNext = index === next_receive_index && now / 1000 >= next_receive_time;
      if (next_receive_index < 0) throw new Refused(textReason(ALL_CLAIMED_TODAY));
      if (!isNext && !wasNextYesterday(server, player, box, index))
        throw new Refused(textReason(NOT_READY_YET));

      // The maximum keeps a short shared wait from cutting a longer one. A claim at second 1000
      // blocks its own box until 2800 and the others until 1030; claiming a second box at 1100
      // leaves the first at 2800, not 1130. Every record also gets today's `day`, which ends what
      // `wasNextYesterday` allows.
      for (const [id] of boxes(server)) {
        const wait = id === ad_id ? OWN_COOLDOWN : SHARED_COOLDOWN;
        const { taken, nextTime } = boxOf(server, player, id);
        const time = Math.max(nextTime, now / 1000 + wait);
        player.ad_boxes[id] = { taken: taken + (id === ad_id ? 1 : 0), day: dayOf(now), nextTime: time };
      }
      return { reward_list: give(server, player, box[1].arrReward[index]!) };
    },
  },
};

function boxes(server: GameServer): [id: number, row: AdMarketRow][] {
  return Object.entries(server.table('ad/market')).map(([id, row]) => [Number(id), row!]);
}

/**
 * A record from another day counts as empty, so both the count and any remaining cooldown lapse at
 * the day change. The fresh record isn't stored here; only a claim writes it.
 */
function boxOf(server: GameServer, player: PlayerState, id: number): BoxState {
  const day = dayOf(server.time.now());
  const { [id]: box } = player.ad_boxes;
  return box?.day === day ? box : { taken: 0, day, nextTime: 0 };
}

/** An ad that began before midnight pays what its box showed. */
function wasNextYesterday(
  server: GameServer,
  { ad_boxes }: PlayerState,
  [id, { arrReward }]: [number, AdMarketRow],
  index: number,
): boolean {
  const box = ad_boxes[id];
  return box?.day === dayOf(server.time.now()) - 1 && box.taken === index && index < arrReward.length;
}

function offerOf(
  server: GameServer,
  player: PlayerState,
  ad_id: number,
  { arrReward }: AdMarketRow,
): AdOffer {
  // With three rewards, `taken` 2 offers index 2, and `taken` 3 gives -1, which the badge skips
  // and the claim refuses.
  const { taken, nextTime } = boxOf(server, player, ad_id);
  return {
    ad_id,
    next_receive_index: taken < arrReward.length ? taken : -1,
    next_receive_time: nextTime,
    cd_type: nextTime - server.time.now() / 1000 > SHARED_COOLDOWN ? 1 : 2,
  };
}
