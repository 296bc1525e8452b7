/*
 * Connects the skill point panel's buttons: the close button and the mask close it, the invite
 * button shares an invitation.
 */
import { VexaMediator } from '#scene/VexaMediator';
import type { GeneralRewardView } from './GeneralRewardView';
import { inviteFriends } from './inviteFriends';

/** Controls the panel that offers skill points for inviting friends. */
export class GeneralRewardViewMediator extends VexaMediator<GeneralRewardView> {
  static override readonly NAME = 'GeneralRewardViewMediator';

  override init(): void {
    const { view } = this;
    view.btnBack.onClick(view, view.closeView);
    view.black01.onClick(view, view.closeView);
    // Further taps within 1000 ms are dropped, so a double tap sends and logs one invitation.
    view.bntInvite.onClick(this, this.onBtnInvite, { throttle: 1000 });
  }

  private onBtnInvite(): void {
    inviteFriends({
      shareType: 'help_skill_point',
      title: 30000075,
      image: 'home_share/00006.jpg',
      viewName: 'GeneralRewardView',
    });
  }
}
