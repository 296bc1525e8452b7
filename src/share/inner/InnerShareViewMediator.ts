import { notify } from '#core/GameFacade';
import type { Touch } from '#engine';
import type { InnerShareConfig } from '#platform/share/share';
import { VexaMediator } from '#scene/VexaMediator';
import { setSelectConcernCallback } from '#social/hub/selectPlayer';
import { HubTab, SocialMessageType } from '#social/model/enums';
import { SocialMgr } from '#social/SocialMgr';
import type { InnerShareView } from './InnerShareView';

enum InnerShareState {
  SHARE_NONE,
  SHARE_WORLD,
  SHARE_CONCERN,
}

/** Opens the social hub for the player's choice, and shares once it is open. */
export class InnerShareViewMediator extends VexaMediator<InnerShareView> {
  static override readonly NAME = 'InnerShareViewMediator';

  override readonly notifications = {
    SOCIALCHATVEW_OPEN: () => {
      if (this.view.config) this.share(this.view.config);
      this.view.closeView();
    },
  };

  private state = InnerShareState.SHARE_NONE;

  override init(): void {
    this.view.btn_word.onClick(this, (touch) => this.choose(touch, InnerShareState.SHARE_WORLD));
    this.view.btn_atten.onClick(this, (touch) => this.choose(touch, InnerShareState.SHARE_CONCERN));
  }

  private choose(touch: Touch, state: InnerShareState): void {
    touch.stopPropagation();
    if (this.state !== InnerShareState.SHARE_NONE) return;
    this.state = state;
    if (state === InnerShareState.SHARE_WORLD) SocialMgr.getInstance().openWorldChat();
    else notify('SHOW_SOCIAL_HUB', HubTab.TAB_SELECT_CHAT);
  }

  private share({ shareTitle: title, shareImg: url, query, success }: InnerShareConfig): void {
    const social = SocialMgr.getInstance();
    const msg_meta = { title, url, ...(query && { query }) };
    if (this.state === InnerShareState.SHARE_WORLD) {
      if (social.onSendWorldMessage(SocialMessageType.SHARE, msg_meta) === 0) success?.();
    } else if (this.state === InnerShareState.SHARE_CONCERN) {
      setSelectConcernCallback(({ id }) => {
        social.onSendSocialMessage(SocialMessageType.SHARE, id, { msg_meta });
        success?.();
      });
    }
  }
}
