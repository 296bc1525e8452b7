/*
 * Keeps a score for each of the player's areas and pays out a grade's reward once. `recount`
 * stores new scores and returns the differences, which `afterRequest` pushes to the player. Claims
 * are checked against the stored scores and noted in `progress`.
 */
import { SCORE_NOT_REACHED } from '#config/TextId';
import type { FurnitureScoreData, Scores } from '#home/score/FurnitureScoreManager';
import { areaKey, GradeStatus } from '#home/score/rules';
import { text, whole } from '#server/check';
import type { Actor, Feature } from '#server/Feature';
import { give } from '#server/player/inventory';
import { Refused, textReason } from '#server/refusals';
import { scoreOf } from './scoreOf';

declare module '#server/State' {
  interface PlayerState {
    /** `counted` is the number of steps and looks that `score` includes. */
    furniture_score: FurnitureScoreData & { counted: number };
  }
}

/** Each area's furniture score, and the rewards of its grades. */
export const furnitureScore: Feature = {
  newPlayer: () => ({ furniture_score: { score: {}, progress: {}, counted: 0 } }),

  afterRequest: (session) => {
    const furniture_score_change = recount(session);
    if (Object.keys(furniture_score_change).length > 0)
      session.server.push(session.player.user_id, 'furniture_score/score_change', { furniture_score_change });
  },

  handlers: {
    'furniture_score/query_furniture_score_data': (_, session) => {
      // The gains are dropped, since the answer holds the full scores. The stored count is now
      // current, so they aren't pushed later either.
      recount(session);
      const { score, progress } = session.player.furniture_score;
      return { score, progress };
    },

    'furniture_score/query_progress_reward': ({ key, progress_index }, { server, player }) => {
      const { score, progress } = player.furniture_score;
      const grade =
        Object.hasOwn(score, text(key)) && server.table('home/gradeset')[key]?.[whole(progress_index)];
      // A score equal to `iGrade` is enough. A key without a score, even an inherited name like
      // `toString`, ends here too.
      if (!grade || score[key]! < grade.iGrade) throw new Refused(textReason(SCORE_NOT_REACHED));
      // A grade claimed before is answered as a success with an empty list, so repeating the
      // request pays nothing.
      const item_list = progress[key]?.[progress_index] ? [] : give(server, player, grade.iReward);
      progress[key] = { ...progress[key], [progress_index]: { status: GradeStatus.claimed } };
      return { key, progress_index, status: GradeStatus.claimed, item_list };
    },
  },
};

/** Brings the scores up to date if the player has built or unlocked anything since, and returns what they gained. */
function recount(actor: Actor): Scores {
  const { home, furniture_score: state } = actor.player;
  const looks = Object.values(home.looks);
  // Ten steps and one look with two colours and one piece of a set make 13. The areas are scored
  // anew only if this sum differs from the stored one.
  const count = looks.reduce(
    (sum, look) => sum + look!.paid_color.length + look!.paid_set.length,
    home.steps.length,
  );
  const changes: Scores = {};
  if (count === state.counted) return changes;
  state.counted = count;
  for (const areaId of home.areas) {
    const [key, score] = [areaKey(areaId), scoreOf(actor, areaId)];
    const change = score - (state.score[key] ?? 0);
    if (change !== 0) changes[key] = change;
    // Stored even without a change, so an area that scores 0 gets its key too.
    state.score[key] = score;
  }
  return changes;
}
