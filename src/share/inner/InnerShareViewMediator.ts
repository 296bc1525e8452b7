/*
 * Carries out the player's choice in the share picker. A tap on a button goes through `choose`,
 * which fixes the choice; the world chat is then opened and the message sent when its opening is
 * announced, while the other choice goes straight to the list of followed players. `isHandedOn` on
 * the view must be set before the view closes, as it tells who reports the outcome.
 */
import { notify } from '#core/GameFacade';
import type { Touch } from '#engine';
import type { ShareMeta } from '#platform/share/share';
import { VexaMediator } from '#scene/VexaMediator';
import { SocialMessageType } from '#social/model/enums';
import { SocialMgr } from '#social/SocialMgr';
import type { InnerShareView } from './InnerShareView';

enum InnerShareState {
  SHARE_NONE,
  SHARE_WORLD,
  SHARE_CONCERN,
}

/** Sends the share to the world chat once that is open, or passes it on to the list of followed players. */
export class InnerShareViewMediator extends VexaMediator<InnerShareView> {
  static override readonly NAME = 'InnerShareViewMediator';

  override readonly notifications = {
    SOCIALCHATVEW_OPEN: () => {
      if (this.state === InnerShareState.SHARE_WORLD) this.shareToWorld();
      // Runs for whatever opened the chat, so the picker never stays on top of it.
      this.view.closeView();
    },
  };

  private state = InnerShareState.SHARE_NONE;

  override init(): void {
    this.view.btn_word.onClick(this, (touch) => this.choose(touch, InnerShareState.SHARE_WORLD));
    this.view.btn_atten.onClick(this, (touch) => this.choose(touch, InnerShareState.SHARE_CONCERN));
  }

  private get meta(): ShareMeta {
    const { shareTitle: title, shareImg: url, query } = this.view.config;
    // An empty query is left out altogether.
    return { title, url, ...(query && { query }) };
  }

  private choose(touch: Touch, state: InnerShareState): void {
    // The view closes on any click that reaches it, so the tap must stop here.
    touch.stopPropagation();
    // The state is never reset, so a second tap can't share twice.
    if (this.state !== InnerShareState.SHARE_NONE) return;
    this.state = state;
    if (state === InnerShareState.SHARE_WORLD) SocialMgr.getInstance().openWorldChat();
    else this.shareToFollowed();
  }

  private shareToWorld(): void {
    const { view } = this;
    if (view.closing) return;
    const { success, fail } = view.config;
    const answered = (isAccepted: boolean) => (isAccepted ? success?.() : fail?.());
    const result = SocialMgr.getInstance().onSendWorldMessage(
      SocialMessageType.SHARE,
      this.meta,
      false,
      answered,
    );
    // Only a result of 0 means that `answered` will report the outcome.
    view.isHandedOn = result === 0;
  }

  private shareToFollowed(): void {
    const { view } = this;
    const { success, fail } = view.config;
    view.isHandedOn = true;
    notify('SHARE_TO_FOLLOWED', { meta: this.meta, success, fail });
    view.closeView();
  }
}
