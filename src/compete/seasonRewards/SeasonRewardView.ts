import { getGeneralConfig } from '#config/getGeneralConfig';
import type { TableName } from '#config/Tables';
import { MEMBER_REWARDS } from '#config/TextId';
import { getTextById } from '#config/texts';
import * as ui from '#ui/pages';
import type { SeasonTablePage } from '#ui/reward/awardPages';
import { type RewardTier, showTier } from './showTier';

/** What a season pays by place, from the table and under the title that the sender of `SEASON_AWARD` names. */
export class SeasonRewardView extends ui.game.main.goldChallengeRewardUI implements SeasonTablePage {
  private readonly tiers = this.listRank.onRender(this, showTier);

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
  }

  updateView(confName: string, title: string): void {
    this.labTitle.text = title || getTextById(MEMBER_REWARDS);
    const rows = getGeneralConfig(confName as TableName) as Readonly<Record<string, RewardTier>> | undefined;
    this.tiers.array = Object.values(rows ?? {});
  }
}
