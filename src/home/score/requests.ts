/*
 * Sends the two furniture score requests and puts their replies into `FurnitureScoreManager`. The
 * declarations give the payload types of the notifications that connect requests, pushes and
 * views. In both callbacks the manager is updated before the notification goes out, since
 * listeners such as `ScoreStrip` read their data from it.
 */
import { notify } from '#core/GameFacade';
import { GameMessageMgr, readQuietly } from '#net/GameMessageMgr';
import type { Hold } from '#net/Request';
import { type FurnitureScoreData, FurnitureScoreManager, type Scores } from './FurnitureScoreManager';
import type { GradeReward } from './wire';

declare module '#core/Notifications' {
  interface Notifications {
    QUERY_FURNITURE_SCORE_DATA: void;
    QUERY_FURNITURE_SCORE_PROGRESS_REWARD: { key: string; index: number; hold: Hold };
    SYN_FURNITURE_SCORE_CHANGE: { furniture_score_change: Scores };
    /** The scores have been loaded, have changed, or the reward of a grade has been claimed. */
    UPDATE_HOME_PROGRESS: void;
    ON_FURNITURE_SCORE_CHANGE: void;
    UPDATE_FURNITURE_SCORE_VIEW: GradeReward;
  }
}

export function queryFurnitureScoreData(): void {
  const scores = FurnitureScoreManager.getInstance();
  // Replaces the whole data object, so scores and progress held before the reply are dropped, not
  // merged.
  const store = (data: FurnitureScoreData) => {
    scores.furnitureScoreData = data;
    notify('UPDATE_HOME_PROGRESS');
  };
  GameMessageMgr.ask('furniture_score/query_furniture_score_data', {}, store, readQuietly);
}

export function queryFurnitureScoreProgressReward(key: string, progress_index: number, hold: Hold): void {
  const scores = FurnitureScoreManager.getInstance();
  // An empty item list skips the award notice, but the status is still stored and the views are
  // told.
  const claimed = (reply: GradeReward) => {
    if (reply.item_list.length > 0) notify('COMMON_GET_AWARD', { data: reply.item_list });
    scores.setStatus(reply.key, reply.progress_index, reply.status);
    notify('UPDATE_FURNITURE_SCORE_VIEW', reply);
  };
  GameMessageMgr.ask('furniture_score/query_progress_reward', { key, progress_index }, claimed, {
    needReSend: true,
    hold,
  });
}
