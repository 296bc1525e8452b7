/*
 * Keeps a record of the high grades reached by kind, pays a reward for each entry, and opens a
 * timed pack with it. `gradeReached` creates an entry with `is_black` set to 1, which lights the
 * badge; claiming the reward sets it to 0 and puts a pack into `handbook_pack`, from which
 * `packOnOffer` and `packSeller` work. Entries outlive the dogs that earned them.
 */
import { NOTHING_TO_UNLOCK } from '#config/TextId';
import { HANDBOOK_GRADES, type HandbookEntry, type RecommendedPack } from '#dogs/handbook/wire';
import { RedPointType } from '#hud/badges/enums';
import { text } from '#server/check';
import type { Feature } from '#server/Feature';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { playerNamed } from '#server/social/players/profiles';
import { HOUR, toSeconds } from '#server/time/days';
import { kennelWorth } from '../kennel/dogs';
import { packOnOffer, packSeller } from './pack';

declare module '#server/State' {
  interface PlayerState {
    /** By grade, then by kind. */
    handbook: Record<number, Record<number, HandbookEntry>>;
    handbook_pack: RecommendedPack;
  }
}

/**
 * In milliseconds, like the server's clock; the stored `end_time` is in seconds.
 */
const PACK_MS = 2 * HOUR;

/** Records each kind that a player has had at each high grade. Every new entry has a reward, and then a pack on offer. */
export const handbook: Feature = {
  newPlayer: () => ({ handbook: {}, handbook_pack: { gift_id: 0, end_time: 0 } }),

  // Its guide needs an entry to point at.
  gates: { pet_handbook: ({ player }) => Object.keys(player.handbook).length > 0 },
  badges: { [RedPointType.PET_HANDBOOK]: ({ player }) => entriesOf(player).some(({ is_black }) => is_black) },
  sellers: [packSeller],

  // The first dog of a kind at a grade makes the entry. For later ones `??=` keeps it as it is, so
  // a claimed reward does not become available again.
  gradeReached: ({ server, player: { handbook } }, { type, evaluate }) => {
    if (evaluate < HANDBOOK_GRADES[0]) return;
    handbook[evaluate] ??= {};
    handbook[evaluate][Number(type)] ??= { is_black: 1, obtain_time: toSeconds(server.time.now()) };
  },

  handlers: {
    'pet_handbook/query_pet_handbook_info': (_, { player }) => ({ handbook_pet: player.handbook }),
    'pet_handbook/get_recommend_giftpack_info': (_, session) => packOnOffer(session),

    'pet_handbook/get_unlock_reward': ({ evaluate, pet_type }, { server, player }) => {
      // Input that is no number becomes NaN, finds no entry and is refused below.
      const [grade, kind] = [Number(text(evaluate)), Number(text(pet_type))];
      const entry = player.handbook[grade]?.[kind];
      const row = server.table('pet_handbook/pet')[grade]?.[kind];
      if (!entry?.is_black || !row) throw new Refused(textReason(NOTHING_TO_UNLOCK));
      // Must be read before the flag is set: it is 1 for the player's first claim and 0
      // afterwards.
      const guided = Number(!player.guide.guide_pet_handbook);
      entry.is_black = 0;
      player.guide.guide_pet_handbook = 1;
      // There is one place for a pack, so a new claim replaces the previous offer even if it has
      // time left.
      player.handbook_pack = { gift_id: row.iGiftID, end_time: toSeconds(server.time.now() + PACK_MS) };
      return { reward_list: give(server, player, row.iRewardID), guided };
    },

    'pet_handbook/get_pet_handbook_progress_info': ({ player_id }, session) => {
      const owner = playerNamed(session, player_id);
      const pet_price = kennelWorth(owner);
      // The rank is the number of players worth strictly more, so the richest has 0 and equals
      // share a rank. Among 900, 500, 500 and 300, both players with 500 get 1. A kennel worth
      // nothing gets -1.
      const richer = [...session.server.state.allPlayers()].filter((other) => kennelWorth(other) > pet_price);
      // Passes on the kinds only, without the time or claim state of each entry.
      const grades = Object.entries(owner.handbook).map(([grade, kinds]) => [grade, Object.keys(kinds)]);
      return {
        player_id,
        handbook_pet: Object.fromEntries(grades),
        pet_price,
        world_pet_rank: pet_price > 0 ? richer.length : -1,
      };
    },
  },
};

function entriesOf({ handbook }: PlayerState): HandbookEntry[] {
  return Object.values(handbook).flatMap((kinds) => Object.values(kinds));
}
