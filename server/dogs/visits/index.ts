/*
 * Answers requests about other players' yards and sets up the state behind them: guest_book holds
 * what others did in the player's yard, outings what the player did in theirs. A theft is an
 * attempt of one or more spins kept in outings.open_try; viewing a yard or abandoning the theft
 * closes it through endTry. On catchUp, receiveGuests lets neighbours visit the player by sending
 * the same like and steal requests.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { LIKED_ALREADY } from '#config/TextId';
import { VisitRecordType } from '#dogs/visits/enums';
import { RedPointType } from '#hud/badges/enums';
import type { Feature } from '#server/Feature';
import { amountOf, give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import type { PlayerState } from '#server/State';
import { dayOf } from '#server/time/days';
import { receiveGuests } from './guests';
import { addRecord, lastTag, recordsAfter } from './records';
import { endTry, steal } from './stealing';
import {
  backyardOf,
  candidateOf,
  isCoolingDown,
  isFairMatch,
  likedToday,
  ownerNamed,
  yardOwners,
} from './yards';

const [FOR_LIKING, FOR_BEING_LIKED] = [[{ type: T.DOG_FOOD, amount: 5 }], [{ type: T.COIN, amount: 200 }]];
/**
 * Limits only the visitor's reward. Further likes are still recorded and still pay the owner.
 */
const PAID_LIKES_A_DAY = 10;
const CANDIDATES = 20;

/** Visits to other players' yards: likes, thefts from their banks, and the records of both. */
export const visits: Feature = {
  // With next_guest_time at 0, the first receiveGuests on an open yard only starts the clock and
  // brings nobody.
  newPlayer: () => ({
    guest_book: { visits: [], announced_tag: 0, read_tag: 0 },
    outings: { thefts: [], open_try: null, liked: { day: 0, owners: [] }, last_owner_id: '' },
    next_guest_time: 0,
  }),

  gates: { visit: true, steal_food: ({ player }) => player.dogs.length > 0 },

  badges: {
    [RedPointType.PET_VISIT_RECORD]: ({ player }) => {
      const { visits, read_tag } = player.guest_book;
      // Tags rise by one with each visit, so comparing them is enough to find the unread ones.
      // Visits that have dropped out of the book are not counted.
      const unread_count = visits.filter(({ tag }) => tag > read_tag).length;
      return { status: Number(unread_count > 0), cur_data: { unread_count, last_tag: lastTag(player) } };
    },
  },

  catchUp: receiveGuests,

  neighbours: {
    alarmBells: ({ server, player }) => {
      // About one neighbour in four gets bells; a bell stops the first spin of a theft.
      if (server.random.chance(0.25))
        give(server, player, [{ type: T.ALARM_BELL, amount: server.random.int(1, 3) }]);
    },
  },

  handlers: {
    'steal_food/update_alarm_bell': (_, { server, player }) => ({
      alarm_bell_count: amountOf(server, player, T.ALARM_BELL),
    }),

    'steal_food/unread_record_check': (_, session) => {
      const { guest_book } = session.player;
      // The records are read before the tag moves; the other way round the list would be empty.
      // Announcing leaves read_tag alone, so the badge stays until the list is pulled.
      const unread_visit_record = recordsAfter(session, guest_book.announced_tag);
      guest_book.announced_tag = lastTag(session.player);
      return { unread_visit_record };
    },

    'steal_food/pull_visit_record': (_, session) => {
      const { guest_book, outings } = session.player;
      // Kept from before the update, so the reply still tells old records from new. With read_tag
      // 7 and a last tag of 10, it says 7, and visits 8 to 10 are the new ones.
      const oldest_tag = guest_book.read_tag;
      guest_book.read_tag = lastTag(session.player);
      // An attempt that is still open is missing here, as endTry is what adds it to the thefts.
      const last_steal_timestamp = Object.fromEntries(
        outings.thefts.map(({ owner_id, time }) => [owner_id, time]),
      );
      return { visit_record: recordsAfter(session, 0), last_steal_timestamp, oldest_tag };
    },

    // Those whom the player follows come first, then the closest in stars.
    'steal_food/pull_candidate_list': (_, session) => {
      const { server, player } = session;
      const isFollowed = ({ user_id }: PlayerState) => player.follows.includes(user_id);
      // -1 sorts followed players ahead even of someone with equal stars, whose distance is 0.
      // They are listed without being a fair match, though `steal` still refuses them in that
      // case.
      const distance = (other: PlayerState) => (isFollowed(other) ? -1 : Math.abs(other.star - player.star));
      const owners = yardOwners(session)
        .filter((other) => isFollowed(other) || isFairMatch(player, other))
        .sort((a, b) => distance(a) - distance(b));
      return {
        candidate_list: owners
          .slice(0, CANDIDATES)
          .map((owner) => candidateOf(player, { server, player: owner })),
      };
    },

    // Prefers a yard with something to take, and then any but the one visited last.
    'steal_food/find_next_visit_backyard': (_, session) => {
      const { server, player } = session;
      const all = yardOwners(session);
      const others = all.filter(({ user_id }) => user_id !== player.outings.last_owner_id);
      const ripe = others.filter(
        (other) => isFairMatch(player, other) && !isCoolingDown(session, other.user_id),
      );
      // The lists widen from left to right. If the only yard is the one visited last, the first
      // two are empty and `all` still offers it; with no yards the id is empty.
      const choice = [ripe, others, all].find((owners) => owners.length > 0);
      return { next_visited_owner_id: choice ? server.random.pick(choice).user_id : '' };
    },

    'steal_food/pull_backyard_show_data': ({ player_id }, session) => {
      const owner = ownerNamed(session, player_id);
      // Viewing a yard ends the open attempt even if it is the same yard, so its cooldown applies
      // before another spin there.
      endTry(session);
      session.player.outings.last_owner_id = player_id;
      return { backyard_show_data: backyardOf(session, owner) };
    },

    'steal_food/query_steal_food': ({ player_id }, session) => steal(session, ownerNamed(session, player_id)),

    'steal_food/abandon_steal_food': (_, session) => {
      // Does nothing without an open attempt, so it may follow a theft that has already ended by
      // itself.
      endTry(session);
      return {};
    },

    'steal_food/query_like': ({ player_id }, session) => {
      const { server, player } = session;
      const owner = ownerNamed(session, player_id).player;
      const liked = likedToday(session);
      if (liked.includes(player_id)) throw new Refused(textReason(LIKED_ALREADY));
      // A new list is stored together with its day, and `liked` keeps the names from before this
      // like.
      player.outings.liked = { day: dayOf(server.time.now()), owners: [...liked, player_id] };
      addRecord(session, owner, VisitRecordType.Like, give(server, owner, FOR_BEING_LIKED));
      // `liked` does not include the current like: after 9 earlier ones the tenth is still paid,
      // and the eleventh gets an empty reward.
      return { like_reward: liked.length < PAID_LIKES_A_DAY ? give(server, player, FOR_LIKING) : [] };
    },
  },
};
