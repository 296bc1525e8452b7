/*
 * Decides when a breeding event begins and what it demands. `startIfDue` checks the time since the
 * last start and whether the kennel qualifies, then stores a fresh event with copied details of
 * two parents, a target grade and its cost. `offerFor` is separate because changing the target
 * later needs the same price lookup.
 */
import { BREED_EVENTS } from '#dogs/breedEvents/rules';
import { type BreedEventOffer, BreedEventType, type S2CSuperBreedInfo } from '#dogs/breedEvents/wire';
import { PetQualificationScoreType as Grade } from '#dogs/model/enums';
import type { Actor } from '#server/Feature';
import { isOpen } from '#server/gates/index';
import { HOUR, toSeconds } from '#server/time/days';
import { adultsOf } from '../kennel/dogs';

declare module '#server/State' {
  interface PlayerState {
    /** The latest event of each type. One that reached its target has no `cur_breed_info`. */
    breed_events: Record<number, S2CSuperBreedInfo>;
  }
}

export function offerFor({ server }: Actor, type: BreedEventType, target_evaluate: number): BreedEventOffer {
  // COST_BY_TARGET needs an entry for every target that can be asked for, as the lookup has no
  // fallback.
  const { COST_BY_TARGET } = server.table(`${BREED_EVENTS[type].tables}/args`);
  return { target_evaluate, total_breed_cost: COST_BY_TARGET[target_evaluate]! };
}

/** Starts an event with the player's two best dogs, if the player qualifies and the last one was long enough ago. */
export function startIfDue(actor: Actor, type: BreedEventType): void {
  const { server, player } = actor;
  const now = server.time.now();
  const last = player.breed_events[type];
  const { INTERVAL_HOURS } = server.table(`${BREED_EVENTS[type].tables}/args`);
  // `t_cur_trigger` is in seconds and `now` in milliseconds, hence the factor 1000. The wait runs
  // from the start of the last event, whether or not it was finished: with INTERVAL_HOURS at 24,
  // the next can start 24 hours after it.
  if ((last && now < last.t_cur_trigger * 1000 + INTERVAL_HOURS * HOUR) || !qualifies(actor, type)) return;
  const [left, right] = adultsOf(player)
    .sort((a, b) => b.evaluate - a.evaluate || b.price - a.price)
    .map(({ type, evaluate, race_ratio }) => ({ type, evaluate, race_ratio }));
  // The final event's threshold comes from a table and could be met by a single adult, but two
  // parents are needed.
  if (!left || !right) return;
  const isFinal = type === BreedEventType.FINAL;
  // A super event aims one grade above the weaker parent, within limits. If both parents are
  // already SSSSS, the target stays SSSSS.
  const target = isFinal ? Grade.SSSS : Math.min(Math.max(right.evaluate + 1, Grade.SSS), Grade.SSSSS);
  player.breed_events[type] = {
    cur_type: type,
    t_cur_trigger: toSeconds(now),
    cur_level: 1,
    cur_breed_amounts: 0,
    extreme_version: Number(isFinal),
    cur_breed_info: { parent_info: [left, right], ...offerFor(actor, type, target) },
  };
}

function qualifies(actor: Actor, type: BreedEventType): boolean {
  const count = (grade: Grade) => adultsOf(actor.player).filter(({ evaluate }) => evaluate >= grade).length;
  // The super event needs two adults of grade S or better and its gate open.
  return type === BreedEventType.FINAL
    ? count(Grade.SSSSS) >= actor.server.table('final_breed_pet/args').FINAL_BREED_OPEN
    : count(Grade.S) >= 2 && isOpen(actor, 'super_breed');
}
