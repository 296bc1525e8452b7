import { getStarBuffConfig } from '#config/buffs';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { ViewCommand } from '#scene/view/ViewCommand';

declare module '#core/Notifications' {
  interface Notifications {
    /** Holds back dialogues that open by themselves, or lets them come again. */
    SET_DIALOG_AUTO_OPEN: boolean;
    /** Asks whether the player has risen on a leaderboard. */
    REQ_GET_USER_RANK_PLACE: string;
  }
}

/** More stars may bring a bonus on the board, which a message tells, or else a better place among the players. */
export function celebrateStars(before: number, now: number): void {
  const bonuses = getStarBuffConfig();
  for (let star = now; star > before; star--) {
    const bonus = bonuses[star];
    if (!bonus) continue;
    // The message lets the dialogues come again when it closes: without it they aren't held back either.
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
