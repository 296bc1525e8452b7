/*
 * Runs the stages of an adventure: each search costs dog food and brings food or a box, and enough
 * searches make the boss of the stage appear. Winning against it opens the next stage with its
 * counters at 0, while losing blocks further searches until the player wins or abandons the
 * challenge. Stage, searches and fights live in dog_adventure, and boxes are handed to the
 * handlers in boxes.ts, which are merged in here. Searches and victories both add points to the
 * season's ranking.
 */
import { MOST_TICKETS, poolOf } from '#activity/dogAdventure/rules';
import { type DogAdventureData, type ExploreResult, TICKETS_SHORT } from '#activity/dogAdventure/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import {
  ADVENTURE_FOOD_SHORT,
  ADVENTURE_TICKET_SHORT,
  BOSS_GONE,
  BOSS_WAITS,
  DOG_ADVENTURE,
  NO_ADULT_DOG,
} from '#config/TextId';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { addPoints } from '#server/neighbours/rivals';
import { amountOf, give, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { fightPlayer } from '../../compete/players';
import { adultsOf } from '../../dogs/kennel/dogs';
import { type LittleActivity, rankingOf } from '../framework/LittleActivity';
import { fightBoss } from './boss';
import { boxHandlers, findBox, noBoxes } from './boxes';

declare module '#server/State' {
  interface PlayerState {
    dog_adventure: {
      stage: number;
      /** The searches in this stage. */
      explored: number;
      /** The fights against its boss, and whether the last one was lost. */
      fights: number;
      isBeaten: boolean;
      income: number;
    };
  }
}

const SEASON = 'dog_adventure';
/** The levels that the player's dogs gain after each lost fight. */
const GAIN = 2;
/** From this fight on, a retry takes a ticket. */
const FIRST_PAID = 2;
const BOSS_POINTS = 10;

const activity: LittleActivity = { season: SEASON, par: 60, title: DOG_ADVENTURE };

const argsOf = ({ server }: Actor) => server.table('dog_adventure/args');
/**
 * The boss stays once the threshold is reached, as further searches only raise the count. It goes
 * when a win or an abandoned challenge sets the count back to 0.
 */
const isBossThere = (actor: Actor): boolean =>
  actor.player.dog_adventure.explored >= argsOf(actor).DOG_ADVENTURE_CHALLENGE_THRESHOLD;

/** The dogs search a ring of places for food and treasure boxes, until the boss of the stage appears. */
export const dogAdventure: Feature = {
  newPlayer: () => ({
    dog_adventure: { stage: 1, explored: 0, fights: 0, isBeaten: false, income: 0 },
    treasure_boxes: noBoxes(),
  }),

  littleActivities: { dog_adventure: activity },

  handlers: {
    'dog_adventure/get_dog_adventure_data': (_, session) => recordOf(session),

    'dog_adventure/explore': (_, session) => {
      const { server, player } = session;
      const { dog_adventure: adventure } = player;
      const price = argsOf(session).DOG_ADVENTURE_DOGFOOD_COST;
      // Only a lost fight blocks the search. A boss that has appeared but has not been fought yet
      // does not.
      if (adventure.isBeaten) throw new Refused(textReason(BOSS_WAITS));
      if (amountOf(server, player, T.DOG_FOOD) < price) throw new Refused(textReason(ADVENTURE_FOOD_SHORT));
      pay(server, player, [{ type: T.DOG_FOOD, amount: price }]);
      adventure.explored++;
      addPoints(server, player, SEASON, 1);
      return { explore_result: [search(session, price)] };
    },

    'dog_adventure/challenge': (_, session) => {
      const { server, player } = session;
      const { dog_adventure: adventure } = player;
      if (!isBossThere(session)) throw new Refused(textReason(BOSS_GONE));
      if (adultsOf(player).length === 0) throw new Refused(textReason(NO_ADULT_DOG));
      // The count is of fights already fought in this stage, so the first two are free and the
      // third is the first to take a ticket. The ticket is taken before the fight and is gone
      // whatever the result.
      if (adventure.fights >= FIRST_PAID) payTicket(session);
      // Before the third fight, two are counted, so the dogs fight with 4 extra levels and
      // old_level is 2, the gain they had in the second.
      const current_level = GAIN * adventure.fights;
      const battle = fightBoss(session, adventure.stage, current_level);
      const isWon = battle.winner_player_id === player.user_id;
      const old_level = Math.max(0, current_level - GAIN);
      adventure.fights++;
      adventure.isBeaten = !isWon;
      // Copied now, because a win sets fights back to 0 and the answer has to tell how many fights
      // it took. The stage and explore_count in the answer are read after that reset.
      const challenge_count = adventure.fights;
      if (isWon) {
        Object.assign(adventure, { stage: adventure.stage + 1, explored: 0, fights: 0 });
        addPoints(server, player, SEASON, BOSS_POINTS);
      }
      // Looked up after the points were added, so the rank includes this win. Places count from 1
      // and my_rank from 0, with -1 for a player who is not in the ranking.
      const rank = rankingOf(server, activity).find(({ one }) => one === player);
      return {
        show_challenge: isWon ? 0 : 1,
        challenge_count,
        explore_count: adventure.explored,
        winner_player_id: battle.winner_player_id,
        old_level,
        current_level,
        process_list: [battle],
        attack_player_info: fightPlayer(session),
        current_stage: adventure.stage,
        my_rank: rank ? rank.place - 1 : -1,
      };
    },

    'dog_adventure/abandon_challenge': (_, { player }) => {
      // The stage and the income stay, so the player searches the same stage again from the start,
      // and the next fight is free and without extra levels.
      Object.assign(player.dog_adventure, { explored: 0, fights: 0, isBeaten: false });
      return { show_challenge: 0, explore_count: 0 };
    },

    'dog_adventure/purchase_promote_ticket': ({ purchase_count }, session) => {
      const { server, player } = session;
      const amount = whole(purchase_count, 1, MOST_TICKETS);
      const price = amount * argsOf(session).DOG_ADVENTURE_BUFF_TICKET_COST;
      pay(server, player, [{ type: T.DIAMOND_ITEM_TYPE, amount: price }]);
      return { item_list: give(server, player, [{ type: T.DOG_ADVENTURE_BUFF_TICKET, amount }]) };
    },

    ...boxHandlers,
  },
};

/** Finds food, worth some share of the price, or a box. */
function search(session: Actor, price: number): ExploreResult {
  const { server, player } = session;
  const pool = poolOf(server.table('dog_adventure/turntable'), player.dog_adventure.stage);
  // The chances come from the pool of the current stage, with prob as the weight. The index sent
  // along is the position in that pool, counted from 1.
  const found = server.random.weighted(pool, ({ prob }) => prob);
  const index = pool.indexOf(found) + 1;
  // The sign of contentID tells the two finds apart: -3 is a box of type 3, while a positive
  // number is food in tenths of the price, so 5 at a price of 100 gives 50.
  if (found.contentID < 0) {
    findBox(session, -found.contentID);
    return { treasure_box: { index, box_type: -found.contentID } };
  }
  const amount = (price * found.contentID) / 10;
  player.dog_adventure.income += amount;
  return { rewards: { index, list: give(server, player, [{ type: T.DOG_FOOD, amount }]) } };
}

function payTicket({ server, player }: Actor): void {
  const type = T.DOG_ADVENTURE_BUFF_TICKET;
  // Checked apart from pay, so that the refusal carries the TICKETS_SHORT code.
  if (amountOf(server, player, type) < 1)
    throw new Refused(textReason(ADVENTURE_TICKET_SHORT), { ret_code: TICKETS_SHORT });
  pay(server, player, [{ type, amount: 1 }]);
}

/**
 * Describes the adventure for the client. The boxes are copied, so that the answer shares no
 * objects with the saved state. Its add_level is the gain of the last fight, not of the next:
 * after two fights it is 2.
 */
function recordOf(session: Actor): DogAdventureData {
  const { stage, explored, fights, isBeaten, income } = session.player.dog_adventure;
  const { kept, left } = session.player.treasure_boxes;
  return {
    current_stage: stage,
    treasure_box: structuredClone(kept),
    abandon_treasure_box: Object.fromEntries(left.map((box) => [box.box_id, { ...box }])),
    show_challenge: isBossThere(session) ? 1 : 0,
    total_income: { [T.DOG_FOOD]: income },
    explore_count: explored,
    challenge_count: fights,
    challenge_state: isBeaten ? 1 : 0,
    add_level: GAIN * Math.max(0, fights - 1),
  };
}
