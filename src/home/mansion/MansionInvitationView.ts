/*
 * Plays the invitation in stages: the envelope flies in, unfolds on a press or by itself, and then
 * offers either to open the mansion or to wait. Each stage starts when the animation before it
 * completes, so input meant for a later stage isn't taken early. Accepting sends MARK_MANSION_OPEN
 * and closes the letter.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { DEAR_NAME, STARS_TO_GO } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { Handler } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { AniProxy } from '#res/animation/AniProxy';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { MansionManager } from './MansionManager';

/** The letter that opens the mansion: at once for a player with enough stars, and otherwise after a wait. */
export class MansionInvitationView extends ui.game.home.invitationUI {
  /**
   * Lets show run once, so that the handlers aren't attached twice.
   */
  private hasArrived = false;

  /** Flies the envelope in. It opens by itself with `autoPlay`, and otherwise on a press. */
  show(autoPlay: boolean): void {
    if (this.hasArrived) return;
    this.hasArrived = true;
    this.btnTime.onClick(this, this.closeView);
    this.btnOk.onClick(this, () => {
      notify('MARK_MANSION_OPEN');
      this.closeView();
    });
    const landed = () => (autoPlay ? this.playClickAni() : this.once('press', this, this.playClickAni));
    this.letterOpen.once('complete', this, landed).play();
  }

  override playCloseSound(): void {}

  private playClickAni(): void {
    this.renderLetter();
    // The result box appears at once but stays disabled until the letter has unfolded.
    this.boxResult.visible = this.boxResult.disabled = true;
    const unfolded = () => {
      this.boxResult.disabled = false;
      AniProxy.playLiHua(this.imgLetter0);
      // Attached only now, so the press that unfolds the letter can't also close it.
      this.on('press', this, this.closeIfWaiting);
    };
    this.letterClick.once('complete', this, unfolded).play();
  }

  private renderLetter(): void {
    const { nickname: name, star, highestStar } = PlayerProxy.getCurPlayerProxy();
    const goal = ConstVal('HAOZHAI_OPEN_STAR', 300);
    const opens = MansionManager.getInstance().data?.open_countdown;
    this.PlayerName.text = GameLanguage.getFormatTextByTextID(DEAR_NAME, { name });
    this.labStars.text = GameLanguage.getFormatTextByTextID(STARS_TO_GO, { star, goal });
    // The highest star count decides, not the current one shown in the text. With a goal of 300, a
    // player who once had 310 and now has 120 may still open the mansion.
    const isDue = highestStar >= goal;
    this.offerToOpen(isDue);
    if (isDue || !opens) return;
    // When the countdown ends, the accept button replaces the waiting one, and a tap elsewhere no
    // longer closes the letter.
    const ended = Handler.once(this, () => this.offerToOpen(true));
    new CountdownRenderer(this.labTime).resetAndStart(opens * 1000, null, undefined, ended);
  }

  /** Until the mansion opens, a tap anywhere puts the letter away. */
  private closeIfWaiting(): void {
    if (this.btnTime.visible) this.closeView();
  }

  private offerToOpen(isDue: boolean): void {
    this.btnOk.visible = isDue;
    this.btnTime.visible = !isDue;
  }
}
