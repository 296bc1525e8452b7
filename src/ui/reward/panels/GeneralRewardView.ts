/*
 * Fills the skill point panel from two configured counts: the description names both, the large
 * number only the new player's.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { FRIENDS_BRING_SKILL_POINTS } from '#config/TextId';
import * as ui from '#ui/pages';
import { GeneralRewardViewMediator } from './GeneralRewardViewMediator';

/** Offers skill points for inviting friends. */
export class GeneralRewardView extends ui.game.GeneralRewardUI {
  static readonly mediator = GeneralRewardViewMediator;

  override init(): void {
    super.init();
    // A missing entry counts as 0, so the panel then reads "+0"; there is no other fallback as for
    // strength.
    const count1 = ConstVal('SKILL_POINT_REWARD_NEW_PLAYER', 0);
    const count2 = ConstVal('SKILL_POINT_REWARD_OLD_PLAYER', 0);
    this.content.text = GameLanguage.getFormatTextByTextID(FRIENDS_BRING_SKILL_POINTS, { count1, count2 });
    this.labelGoldNum.text = `+${count1}`;
  }

  override openComplete(): void {
    this.xunhuan.play(0, true);
  }
}
