/*
 * Lets a player breed in a timed event until a dog reaches the target grade. Querying the page is
 * what starts an event that is due; the tries and the change of target only accept one that is
 * already running. Each try pays food, draws a grade with the odds of the current level, grants
 * the dog, and then either finishes the event or raises the level. A finished event loses its
 * `cur_breed_info` but stays on the player, because its start time spaces out the next one.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { EVENT_OVER, FOOD_SHORT, TARGET_IS_FIXED } from '#config/TextId';
import {
  BREED_EVENTS,
  calcChildrenProbability,
  getCanChangeEvaluate,
  isRunning,
  type ReadTable,
} from '#dogs/breedEvents/rules';
import {
  BreedEventType,
  PetSuperBreedRetCode as Code,
  SuperBreedInfoRoundState as Round,
  type RunningEvent,
} from '#dogs/breedEvents/wire';
import { whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { amountOf, pay } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { grantDog } from '../kennel/dogs';
import { offerFor, startIfDue } from './schedule';

/** The super and the final breed: timed events in which every try brings an adult and raises the odds. */
export const breedEvents: Feature = {
  newPlayer: () => ({ breed_events: {} }),

  gates: { super_breed: true, final_breed: true },

  handlers: {
    'breed_pet_super/query_super_breed_info': ({ query_type }, session) => {
      const cur_type = whole(query_type, 0, 1);
      startIfDue(session, cur_type);
      // Read after `startIfDue`, which may just have replaced the record.
      const event = session.player.breed_events[cur_type];
      if (isRunning(tablesOf(session), event, session.server.time.now())) return event;
      // Stands for no running event; nothing of it is stored.
      return { cur_type, t_cur_trigger: 0, cur_level: 1, cur_breed_amounts: 0, extreme_version: 0 };
    },

    'breed_pet_super/try_super_breed': (_, session) => tryBreed(session, BreedEventType.SUPER),
    'breed_pet_super/try_final_breed': (_, session) => tryBreed(session, BreedEventType.FINAL),

    'breed_pet_super/change_extreme_strategy': (_, session) => {
      const { cur_type, cur_breed_amounts, cur_breed_info } = runningEvent(session, BreedEventType.FINAL);
      // The target and its price can only change before the first try, so all tries of an event
      // cost the same.
      if (cur_breed_amounts > 0) throw new Refused(textReason(TARGET_IS_FIXED));
      const offer = offerFor(session, cur_type, getCanChangeEvaluate(cur_breed_info.target_evaluate));
      // Writes into the stored event, so that the next try uses the new target and cost.
      Object.assign(cur_breed_info, offer);
      return offer;
    },
  },
};

function tablesOf({ server }: Actor): ReadTable {
  return (name) => server.table(name);
}

function runningEvent(actor: Actor, type: BreedEventType): RunningEvent {
  const event = actor.player.breed_events[type];
  // A record without `cur_breed_info` reached its target, one that still has it ran out of time,
  // and no record means that the event never started.
  const whyNot = !event
    ? Code.UNAVAILABLE
    : event.cur_breed_info
      ? Code.PERIOD_EXPIRED
      : Code.PERIOD_FINISHED;
  if (isRunning(tablesOf(actor), event, actor.server.time.now())) return event;
  throw new Refused(textReason(EVENT_OVER), { ret_code: whyNot });
}

function tryBreed(actor: Actor, type: BreedEventType) {
  const { server, player } = actor;
  const event = runningEvent(actor, type);
  const { parent_info, target_evaluate, total_breed_cost: amount } = event.cur_breed_info;
  if (amountOf(server, player, T.DOG_FOOD) < amount)
    throw new Refused(textReason(FOOD_SHORT), { ret_code: Code.NOT_ENOUGH_ITEM });
  pay(server, player, [{ type: T.DOG_FOOD, amount }]);
  // The puppy takes the kind of one of the two parents at random.
  const kind = String(server.random.pick(parent_info).type);
  // Drawn before the level goes up below, so the try uses the odds that were shown for it.
  const grade = drawGrade(actor, event);
  const isFinished = grade >= target_evaluate;
  const { dog } = grantDog(actor, kind, grade, { isChosen: isFinished });
  event.cur_breed_amounts++;
  // Removes only the details and keeps the record with its start time. Otherwise the level rises,
  // but only while the probability table has a row for the next one, so it stays at the last row.
  if (isFinished) delete player.breed_events[type]!.cur_breed_info;
  else if (server.table(`${BREED_EVENTS[type].tables}/probability`)[event.cur_level + 1]) event.cur_level++;
  const round_state = isFinished ? Round.FINISHED : Round.UNFINISHED;
  return { ret_code: Code.OK, new_pet_info: dog, cur_level: event.cur_level, round_state };
}

/** One of the grades that the page shows, by its odds; otherwise the grade below them. */
function drawGrade(actor: Actor, event: RunningEvent): number {
  const shown = calcChildrenProbability(tablesOf(actor), event);
  // Whatever the shown odds leave over goes to the grade below: with 0.2 and 0.1 shown, that grade
  // gets 0.7.
  const rest = 1 - shown.reduce((sum, { probability }) => sum + probability, 0);
  // Takes the first shown grade as the lowest one.
  const lower = { evaluate: shown[0]!.evaluate - 1, probability: rest };
  // Drops grades without a chance, and also a remainder that is zero or that rounding has pushed
  // slightly below it.
  const outcomes = [...shown, lower].filter(({ probability }) => probability > 0);
  return actor.server.random.weighted(outcomes, ({ probability }) => probability).evaluate;
}
