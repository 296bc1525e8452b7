import { getStarBuffConfig } from '#config/buffs';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { ViewCommand } from '#scene/view/ViewCommand';

declare module '#core/Notifications' {
  interface Notifications {
    /** Pauses or resumes dialogues that open automatically. */
    SET_DIALOG_AUTO_OPEN: boolean;
    /** Checks whether the player has moved up a leaderboard. */
    REQ_GET_USER_RANK_PLACE: string;
  }
}

/** When stars increase, announces a new board bonus if one was reached, or else checks for a better rank. */
export function celebrateStars(before: number, now: number): void {
  const bonuses = getStarBuffConfig();
  for (let star = now; star > before; star--) {
    const bonus = bonuses[star];
    if (!bonus) continue;
    // Closing the message resumes the dialogues, so don't pause them if no message will be shown.
    if (!isMessageShown()) return;
    notify('SET_DIALOG_AUTO_OPEN', false);
    return notify('SHOW_STAR_BUFF_MSG', { star, percent: bonus.iPercent });
  }
  notify('REQ_GET_USER_RANK_PLACE', 'world_rank');
}

function isMessageShown(): boolean {
  return (
    getRunningScene()?.sceneType !== SceneEnum.LOGIN && ViewCommand.isHandleNotifaction('SHOW_STAR_BUFF_MSG')
  );
}
