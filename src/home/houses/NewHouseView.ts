/*
 * Switches one page between three faces and runs their animations; NewHouseViewMediator decides
 * which face is due. The for-sale and bought faces play an entry once and then loop an idle
 * timeline, while the building face stands still. Disabling boxReform blocks its buttons during
 * entry and exit.
 */
import { notify } from '#core/GameFacade';
import type { Timeline } from '#engine';
import { AniProxy } from '#res/animation/AniProxy';
import * as ui from '#ui/pages';
import { makeSplitNumberText } from '#util/text/numberTexts';
import { housePortrait } from './houseLooks';
import { NewHouseViewMediator } from './NewHouseViewMediator';

/** The page on which the next house is bought. Its buttons work only while a face is at rest. */
export class NewHouseView extends ui.game.home.NewhouseUI {
  static readonly mediator = NewHouseViewMediator;

  showBeforeBuy(houseId: number, price: number): void {
    this.showFace('before');
    this.imgBefore.skin = housePortrait(houseId);
    this.imgBefore.tint = '#b9b4d6';
    this.coinNumLabel.text = makeSplitNumberText(price);
    this.enter(this.before1, this.before2);
  }

  showAfterBuy(houseId: number): void {
    this.showFace('after');
    this.imgAfter.skin = housePortrait(houseId);
    this.enter(this.after1, this.after2);
    AniProxy.playLiHua(this, { x: 60, y: 320 }, { x: 660, y: 320 });
    notify('PLAY_EFFECT', 'ui_award_open');
  }

  showBuilding(): void {
    this.showFace('building');
  }

  /**
   * The building face has no exit timeline and closes at once. The others block their buttons,
   * play their fade and close on its end.
   */
  leave(): void {
    if (this.boxClose.visible) return this.closeView();
    this.boxReform.disabled = true;
    (this.boxAfter.visible ? this.after3 : this.before3).once('complete', this, this.closeView).play();
  }

  /**
   * Both main buttons sit beside the face boxes, not inside them, and share one spot, so they must
   * be switched along with their face.
   */
  private showFace(face: 'before' | 'after' | 'building'): void {
    this.boxClose.visible = face === 'building';
    this.boxReform.visible = face !== 'building';
    this.boxBefore.visible = this.btnReformDone.visible = face === 'before';
    this.boxAfter.visible = this.btnGo.visible = face === 'after';
  }

  /**
   * Listens with once, so that a later run of the same timeline doesn't call an old rest again.
   */
  private enter(entry: Timeline, idle: Timeline): void {
    this.boxReform.disabled = true;
    const rest = () => {
      this.boxReform.disabled = false;
      idle.play(0, true);
    };
    entry.once('complete', this, rest).play();
  }
}
