/*
 * Routes the furniture score notifications. The two queries go to the server through the request
 * functions, while a change that has already arrived goes straight to the shared manager, without
 * a request.
 */
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import type { Notifications } from '#core/Notifications';
import { FurnitureScoreManager } from './FurnitureScoreManager';
import { queryFurnitureScoreData, queryFurnitureScoreProgressReward } from './requests';

/**
 * The list both registers the commands and, through `Handles`, ties the class to a handler for
 * each name.
 */
const names = [
  'QUERY_FURNITURE_SCORE_DATA',
  'QUERY_FURNITURE_SCORE_PROGRESS_REWARD',
  'SYN_FURNITURE_SCORE_CHANGE',
] as const;

/** Loads the furniture scores, keeps them up to date, and claims their rewards. */
export class FurnitureScoreCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static override readonly commands = names;

  _do_query_furniture_score_data(): void {
    queryFurnitureScoreData();
  }
  _do_query_furniture_score_progress_reward({
    key,
    index,
    hold,
  }: Notifications['QUERY_FURNITURE_SCORE_PROGRESS_REWARD']): void {
    queryFurnitureScoreProgressReward(key, index, hold);
  }
  _do_syn_furniture_score_change({
    furniture_score_change,
  }: Notifications['SYN_FURNITURE_SCORE_CHANGE']): void {
    // Passes on changes to the scores, not a full set.
    FurnitureScoreManager.getInstance().addScores(furniture_score_change);
  }
}
