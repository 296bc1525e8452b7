import { DEFEAT, VICTORY } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import type { Image } from '#engine';
import { ResManager } from '#res/ResManager';
import { restoreSceneMusic } from '#res/sound/sceneMusic';
import { showHead } from '#ui/components/showHead';
import * as ui from '#ui/pages';
import type { FightPlayer } from '../battle/wire';
import { ArenaMgr } from './ArenaMgr';
import { showFamily } from './showCompetitor';
import type { ArenaFight } from './wire';

/** The images of `boxWin`, in the order of its children. */
const ART = [
  'scaleGradient/img_*04.png',
  'scaleGradient/img_*02.png',
  'scaleGradient/img_*03.png',
  'dogBattle/img_*01.png',
  'scaleGradient/img_*05.png',
];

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
    for (const [i, path] of ART.entries()) {
      const art = this.boxWin.getChildAt<Image>(i)!;
      art.skin = ResManager.getResDir(path.replace('*', isWon ? 'victory' : 'deafeat'));
    }
    this.labTitle.text = getTextById(isWon ? VICTORY : DEFEAT);
    if (isWon) this.loop.play(0, true);
    this.showFighter(this.boxMe, result.attack_player_info);
    this.showFighter(this.boxEnemy, result.defense_player_info);
    ArenaMgr.renderDivision(this.iconLevelPrev, this.labeNumPrev, prev_rank);
    ArenaMgr.renderDivision(this.iconLevelCur, this.labeNumCur, post_rank);
  }

  private showFighter(box: this['boxMe'], player: FightPlayer): void {
    showHead(box.getChildByName('box_ava'), '', player);
    box.getChildByName('labelName').text = player.name;
    showFamily(box.getChildByName('unionIcon'), box.getChildByName('star_num'), player);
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
