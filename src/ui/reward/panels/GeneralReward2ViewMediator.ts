/*
 * Connects the energy panel's buttons: the close button and the mask both close it, and either
 * invite button shares the same invitation.
 */
import { VexaMediator } from '#scene/VexaMediator';
import type { GeneralReward2View } from './GeneralReward2View';
import { inviteFriends } from './inviteFriends';

/** Controls the panel that offers strength for inviting friends. */
export class GeneralReward2ViewMediator extends VexaMediator<GeneralReward2View> {
  static override readonly NAME = 'GeneralReward2ViewMediator';

  override init(): void {
    const { view } = this;
    view.btnBack.onClick(view, view.closeView);
    view.black01.onClick(view, view.closeView);
    for (const button of [view.bntInviteFacebook, view.bntInviteWechat]) {
      // The throttle of 1000 ms keeps a double tap from sharing twice. One handler is enough, as
      // the view shows just one of the buttons.
      button.onClick(this, this.onBtnInvite, { throttle: 1000 });
    }
  }

  private onBtnInvite(): void {
    inviteFriends({
      shareType: 'help_strength',
      title: 30000085,
      image: 'home_share/00007.jpg',
      viewName: 'GeneralReward2View',
    });
  }
}
