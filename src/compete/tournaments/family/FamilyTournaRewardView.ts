import { getGeneralConfig } from '#config/getGeneralConfig';
import { MEMBER_REWARDS } from '#config/TextId';
import { getTextById } from '#config/texts';
import * as ui from '#ui/pages';
import { showTier } from '../../seasonRewards/showTier';

/** What the members earn by their place in the ranking of all members. */
export class FamilyTournaRewardView extends ui.game.championship.QualifyingRewardUI {
  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.labTitle.text = getTextById(MEMBER_REWARDS);
    this.listRank.onRender(this, showTier).array = Object.values(
      getGeneralConfig('family/rank_user_reward') ?? {},
    );
  }
}
