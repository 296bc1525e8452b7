/*
 * Shows who won, both fighters and the player's division before and after the fight. `showResult`
 * must fill the page once it is open, and it stores the callback that a tap will run. Leaving runs
 * that callback, then hides the replay, then closes the page. The scene's music returns on
 * closing, whatever closed it.
 */
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import { restoreSceneMusic } from '#res/sound/sceneMusic';
import * as ui from '#ui/pages';
import { ArenaMgr } from './ArenaMgr';
import { showFighter, showOutcome } from './showOutcome';
import type { ArenaFight } from './wire';

/** How a fight in the arena ended. A tap anywhere leaves it and the replay below. */
export class ArenaRankResultView extends ui.game.dogBattle.RankResultUI {
  private callback: (() => void) | undefined;

  override init(): void {
    super.init();
    this.on('click', this, this.leave);
  }

  showResult(result: ArenaFight, callback?: () => void): void {
    this.callback = callback;
    const { winner_player_id, prev_rank, post_rank } = result;
    const isWon = winner_player_id === playerId();
    showOutcome(this, isWon);
    showFighter(this.boxMe, result.attack_player_info);
    showFighter(this.boxEnemy, result.defense_player_info);
    ArenaMgr.renderDivision(this.iconLevelPrev, this.labeNumPrev, prev_rank);
    ArenaMgr.renderDivision(this.iconLevelCur, this.labeNumCur, post_rank);
  }

  private leave(): void {
    // The callback is taken out of the field before it runs, so a second tap during the closing
    // can't run it twice. It also comes before `closeView`, so whoever opened the page knows the
    // result was seen by the time it ends.
    const { callback } = this;
    this.callback = undefined;
    callback?.();
    notify('HIDE_BATTLE_PLAYER');
    this.closeView();
  }

  override closeComplete(): void {
    restoreSceneMusic();
    super.closeComplete();
  }
}
