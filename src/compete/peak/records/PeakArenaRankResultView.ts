import { notify } from '#core/GameFacade';
import { restoreSceneMusic } from '#res/sound/sceneMusic';
import * as ui from '#ui/pages';
import { showFighter, showOutcome } from '../../arena/showOutcome';
import type { PeakMatch } from '../wire';
import { showBattle, watchBattle } from './battles';

export interface ShownResult {
  result: PeakMatch;
  /** The number of the battle, from 1. */
  round: number;
  /** Runs when the player leaves the page. */
  callback?: () => void;
}

/** How a battle of a match ended, from the point of view of the one who won the match. */
export class PeakArenaRankResultView extends ui.game.dogBattle.PeakRankResultUI {
  private isWatching = false;

  updateView({ result, round, callback }: ShownResult): void {
    const { winner_player_id, attack_player_info, defense_player_info, process_list } = result;
    const players = [attack_player_info, defense_player_info];
    const winner = players.find(({ player_id }) => player_id === winner_player_id)!;
    showOutcome(this, process_list[round - 1]!.winner_player_id === winner_player_id);
    showFighter(this.boxMe, winner);
    showFighter(this.boxEnemy, players.find((player) => player !== winner)!);
    showBattle(this.boxBattle, result, round);

    const leave = () => {
      callback?.();
      notify('HIDE_BATTLE_PLAYER');
      this.closeView();
    };
    this.btnDone.onClick(this, leave);
    this.boxBattle.getChildByName('btnWatch').onClick(this, () => {
      this.isWatching = true;
      leave();
      watchBattle(result, round);
    });
  }

  /** The replay that the player watches again has its own music. */
  override closeComplete(): void {
    if (!this.isWatching) restoreSceneMusic();
    super.closeComplete();
  }
}
