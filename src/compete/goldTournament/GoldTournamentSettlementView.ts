/*
 * Shows one finished season from the `LastSeason` that its opener passes to `updateView`, and
 * claims the reward when the button is tapped. The animation waits for `openComplete`, and the
 * claim's outcome is handled in the request, not here.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { PLAYERS_OVERTAKEN, SEASON_IS_OVER } from '#config/TextId';
import { getTextById } from '#config/texts';
import * as ui from '#ui/pages';
import { percentBehind } from '#util/text/percentBehind';
import { renderText } from '#util/text/renderText';
import { showTier } from '../seasonRewards/showTier';
import { sendReqGetTournamentReward } from './requests';
import type { LastSeason } from './wire';

/** The result of the last season. Its only button collects the reward. */
export class GoldTournamentSettlementView extends ui.game.main.goldChallengeSettlementUI {
  override init(): void {
    super.init();
    this.btnAccept.onClick(this, this.onBtnGetClick);
  }

  override openComplete(): void {
    this.loop.play(0, true);
  }

  updateView({ reward_level, round_count, user_percent, tournament_reward }: LastSeason): void {
    const { boxInfo } = this;
    boxInfo.getChildByName('labText01').text = renderText(getTextById(SEASON_IS_OVER), { num: round_count });
    boxInfo.getChildByName('labPassed').text = getTextById(PLAYERS_OVERTAKEN);
    boxInfo.getChildByName('labPer').text = percentBehind(user_percent);
    // A `reward_level` of 0 finds no row, as the table starts at "1"; the tier is then skipped.
    const tier = getGeneralConfig('crown/tournament_reward')?.[reward_level];
    if (tier) showTier(this.boxItem, tier);
    this.boxNothing.visible = tournament_reward.length === 0;
  }

  private onBtnGetClick(): void {
    // The page closes without waiting for the reply, so a refusal shows up as a tip.
    this.closeView();
    sendReqGetTournamentReward();
  }
}
