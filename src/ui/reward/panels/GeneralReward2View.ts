/*
 * Fills the energy panel with the configured rewards and shows the invite button that suits the
 * current host. Taps are left to the mediator.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { FRIENDS_BRING_STRENGTH } from '#config/TextId';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import * as ui from '#ui/pages';
import { GeneralReward2ViewMediator } from './GeneralReward2ViewMediator';

/** Offers strength for inviting friends. */
export class GeneralReward2View extends ui.game.GeneralReward2UI {
  static readonly mediator = GeneralReward2ViewMediator;

  override init(): void {
    super.init();
    // The buttons overlap, so exactly one may be visible. Hosts other than Facebook all get the
    // WeChat button.
    const isFacebook = cur_sdk() === SDK_TYPE.SDK_FACEBOOK;
    this.bntInviteFacebook.visible = isFacebook;
    this.bntInviteWechat.visible = !isFacebook;
    this.setStrenthCnt();
  }

  override openComplete(): void {
    this.xunhuan.play(0, true);
  }

  private setStrenthCnt(): void {
    // `||` also replaces a configured 0, so a new player's reward shows as 20 then; the old
    // player's may be 0.
    const count1 = ConstVal('STRENGTH_REWARD_NEW_PLAYER') || 20;
    const count2 = ConstVal('STRENGTH_REWARD_OLD_PLAYER', 0);
    this.content.text = GameLanguage.getFormatTextByTextID(FRIENDS_BRING_STRENGTH, { count1, count2 });
    this.labelGoldNum.text = String(count1);
    // The hidden button is filled too, which keeps this independent of the host.
    for (const button of [this.bntInviteFacebook, this.bntInviteWechat]) {
      button.getChildByName('labelNum').text = `+${count1}`;
    }
  }
}
