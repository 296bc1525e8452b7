/*
 * Shows an invitation with a countdown on its accept button and sends exactly one answer for the
 * invitation on show. Taps, the end of the countdown and any other closing all end in `answer`,
 * which also closes the page. `invitation` is the shared state: it is set while an answer is still
 * owed and null afterwards.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { FATE_LINK_ACCEPT } from '#config/TextId';
import { Now } from '#core/serverTime';
import { clock, Handler } from '#engine';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { sendFateLinkResponse } from './requests';
import { type Invitation, LinkAnswer } from './wire';

/** For this long, a tap was still meant for the board. */
const DEAF_MS = 500;

/** Offers a link with another player for a few seconds. */
export class FateLinkInviteView extends ui.game.fateLink.LinkInviationUI {
  private readonly countdown = new CountdownRenderer(this.done);
  private invitation: Invitation | null = null;
  private shownAt = 0;

  override init(): void {
    super.init();
    this.done.onClick(this, () => this.onTap(LinkAnswer.ACCEPT));
    this.btnClose.onClick(this, () => this.onTap(LinkAnswer.REFUSE));
    this.loop.play(0, true);
  }

  /** A later invitation replaces the one on show. */
  updateView(invitation: Invitation): void {
    this.invitation = invitation;
    // Starts anew with each invitation, so a tap meant for the one before can't answer this one.
    this.shownAt = clock.now;
    this.labName.text = invitation.send_player_info.name;
    // The setting is in seconds, so 5 gives a deadline 5000 ms from now.
    const deadline = Now() + 1000 * ConstVal('FATE_LINK_RECEIEVE_TIME', 5);
    const onEnd = Handler.once(this, this.closeView);
    const render = (_: unknown, ms: number) => {
      // Rounds up, so 4200 ms left reads as 5 and 0 appears only at the very end.
      this.done.label = GameLanguage.getFormatTextByTextID(FATE_LINK_ACCEPT, { num: Math.ceil(ms / 1000) });
    };
    this.countdown.resetAndStart(deadline, render, 500, onEnd);
  }

  /** Whatever closes the page without an answer refuses. */
  override closeView(): void {
    this.answer(LinkAnswer.REFUSE);
  }

  private onTap(answer: LinkAnswer): void {
    // A tap after 499 ms is ignored, one after 500 ms counts.
    if (clock.now - this.shownAt >= DEAF_MS) this.answer(answer);
  }

  private answer(link_state: LinkAnswer): void {
    this.countdown.stop();
    if (this.invitation) sendFateLinkResponse(link_state, this.invitation.send_player_info.player_id);
    // Cleared so that closing again sends no second answer.
    this.invitation = null;
    // Calls the parent's method, because this class's own `closeView` would come back here.
    super.closeView();
  }
}
