import { getGeneralConfig } from '#config/getGeneralConfig';
import { getRewardContentByRewardId } from '#config/rewards';
import { externalTextId, MEMBER_REWARDS } from '#config/TextId';
import { getTextById } from '#config/texts';
import * as ui from '#ui/pages';
import { showGoods } from '#ui/reward/showItems';

type Tier = { iProportionText: number; iRewardText: number; iReward: number };

/** What the members earn by their place in the ranking of all members. */
export class FamilyTournaRewardView extends ui.game.championship.QualifyingRewardUI {
  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.labTitle.text = getTextById(MEMBER_REWARDS);
    const rewardList = this.listRank.onRender(
      this,
      (row, { iProportionText, iRewardText, iReward }: Tier) => {
        row.getChildByName('labMsgTop').text = getTextById(externalTextId(iProportionText));
        row.getChildByName('labMsgBottom').text = getTextById(externalTextId(iRewardText));
        showGoods(row.getChildByName('listGoods'), getRewardContentByRewardId(iReward));
      },
    );
    rewardList.array = Object.values(getGeneralConfig('family/rank_user_reward') ?? {});
  }
}
