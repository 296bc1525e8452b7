/*
 * Shows how a level ended. A failure plays one animation and hides itself. A success opens the
 * box, loops until the player presses the button, and after the closing animation reports that the
 * next reward step may run. Tournament standings arrive separately and fill in a part of the same
 * box.
 */
import type { GoldTournamentStanding } from '#compete/goldTournament/wire';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { getItemIcon, type ItemAmount } from '#config/items';
import { LEVEL_PASSED, NEXT_TIER } from '#config/TextId';
import { getTextById } from '#config/texts';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { clock } from '#engine';
import { flyCoins } from '#hud/currency/flyCoins';
import { AniProxy } from '#res/animation/AniProxy';
import { ResManager } from '#res/ResManager';
import type * as ui from '#ui/pages';
import { percentBehind } from '#util/text/percentBehind';
import { renderText } from '#util/text/renderText';
import { ncrownLevelInfo } from '../levelInfo';

const RESUME_FRAMES = 3;

/** The box that celebrates a passed main level, and the sign for a failed sub-level. */
export class ResultBoxes {
  /**
   * Kept from opening to closing, when it decides whether coins fly.
   */
  private rewards: readonly ItemAmount[] = [];

  constructor(private readonly page: ui.game.main.Turntable1UI) {
    listen(page, {
      SHOW_PASS_LEVEL_BOX: (rewards) => this.showBoxSuccess(rewards),
      UPDATE_GOLD_TOURNAMENT: (standing) => this.updateBoxSuccessChallenge(standing),
      NCROWN_LEVEL_FAILED: () => {
        // The sign takes the combo's place.
        page.comboLabelBox.visible = false;
        page.boxFailure.visible = true;
        page.failure_0.play();
      },
    });
    page.failure_0.on('complete', page, () => {
      page.boxFailure.visible = false;
    });
    page.success_Open_0.on('complete', page, () => this.onSuccessOpenAniComplete());
    page.success_close.on('complete', page, () => this.onSuccessCloseAniComplete());
    page.boxSuccess.getChildByName('btnDone').onClick(page, () => {
      // A second press during the closing animation would restart it.
      if (!page.success_close.isPlaying) page.success_close.play();
    });
  }

  private showBoxSuccess(rewards: readonly ItemAmount[]): void {
    const { boxSuccess, success_Open_0 } = this.page;
    this.rewards = rewards;
    // There is room for two rewards. Further ones aren't shown, and a slot without a reward is
    // hidden.
    for (const [i, name] of (['boxReward01', 'boxReward02'] as const).entries()) {
      const [box, reward] = [boxSuccess.getChildByName(name), rewards[i]];
      box.visible = reward !== undefined;
      // Slots are reused from one level to the next, so an empty one is hidden but keeps its old
      // icon and amount.
      if (!reward) continue;
      box.getChildByName('iconGoods').skin = ResManager.getResDir(getItemIcon(reward.type));
      box.getChildByName('goldNum').text = String(reward.amount);
    }
    const pass = String(ncrownLevelInfo().main_level_id);
    this.page.textTitle1.text = renderText(getTextById(LEVEL_PASSED), { pass });
    boxSuccess.visible = this.page.coversScene = true;
    success_Open_0.play();
    notify('PLAY_EFFECT', 'ui_settlement');
  }

  /** Shows how many players the player is ahead of, and what the next reward tier takes. */
  private updateBoxSuccessChallenge({ user_top_percentage, cur_reward_level }: GoldTournamentStanding): void {
    const box = this.page.boxSuccess.getChildByName('boxChallenge');
    box.visible = true;
    box.getChildByName('text04').text = percentBehind(user_top_percentage);
    // The next tier has the lower number: from 5 it is 4. The floor of 1 keeps a player on tier 1
    // there.
    const num = Math.max(1, cur_reward_level - 1);
    const tier = getGeneralConfig('crown/tournament_reward')?.[num];
    // Without a table entry the player's own percentage is still shown, and the line about the
    // next tier stays as it was.
    if (!tier) return;
    // `iProportion` is in millionths: 200,000 gives 800,000 / 10,000 = 80%.
    const percent = `${(1_000_000 - tier.iProportion) / 10_000}%`;
    box.getChildByName('labTime').text = renderText(getTextById(NEXT_TIER), { percent, num });
  }

  private onSuccessOpenAniComplete(): void {
    this.page.success_Loop.play(0, true);
    AniProxy.playLiHua(this.page);
  }

  private onSuccessCloseAniComplete(): void {
    const { page } = this;
    page.boxSuccess.visible = page.coversScene = false;
    page.success_Loop.reset();
    // Coins fly only if the rewards included some, from the middle of the page at a third of its
    // height.
    if (this.rewards.some(({ type }) => type === T.COIN)) {
      flyCoins(page, { from: { x: page.width / 2, y: page.height / 3 }, spread: [1.5, 1.7] });
    }
    // Sent whether or not coins fly, and without waiting for them to land.
    clock.frameOnce(RESUME_FRAMES, page, () => notify('EVENT_COMMIT_REWARD_SHOWONE'));
  }
}
