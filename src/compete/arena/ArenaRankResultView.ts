import { GameLanguage } from '#config/GameLanguage';
import { RANKED_PLACE } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import type { Image, Label } from '#engine';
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
    showPlace(this.iconLevelPrev, this.labeNumPrev, prev_rank);
    showPlace(this.iconLevelCur, this.labeNumCur, post_rank);
    if (prev_rank === post_rank) this.centrePlace();
  }

  /** A place that hasn't changed shows once. */
  private centrePlace(): void {
    for (const node of [this.iconLevelPrev, this.labeNumPrev, this.imgArrow]) node.visible = false;
    this.iconLevelCur.x = this.imgArrow.x;
    this.labeNumCur.x = this.imgArrow.x - this.labeNumCur.width / 2;
  }

  private leave(): void {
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

/** The division's badge with the exact place, so that each step up the ladder is seen. */
function showPlace(icon: Image, label: Label, rank: number | undefined): void {
  ArenaMgr.renderDivision(icon, label, rank);
  if (rank !== undefined) label.text = GameLanguage.getFormatTextByTextID(RANKED_PLACE, { place: rank + 1 });
}
