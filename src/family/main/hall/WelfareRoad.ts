/*
 * Draws the reward track from one `FamilyWelfare` answer at a time. `load` only asks; answers to a
 * query or a claim arrive as events and go through `show`, which redraws the stops, recomputes
 * `isWaiting` and then calls `changed`. The box stays hidden until the first answer. A tap on a
 * stop claims its reward if it is claimable, and otherwise toggles a tip with its contents.
 */
import { GameLanguage } from '#config/GameLanguage';
import { FAMILY_EARNED_TODAY, WELFARE_RENEWED } from '#config/TextId';
import { toBigNumberShortString } from '#config/text/shortNumbers';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { Image, Node, Touch } from '#engine';
import { ResManager } from '#res/ResManager';
import { showGoods } from '#ui/reward/showItems';
import { showTrackStep } from '#ui/showRewardTrack';
import { WelfareStatus } from '../../enums';
import { sendReqGetProgressReward, sendReqQueryProgressReward } from '../../model/daily';
import { FamilyMgr } from '../../model/FamilyMgr';
import type { FamilyWelfare, WelfareReward } from '../../wire';
import type { FamilyHallView } from './FamilyHallView';

/** The way along the day's rewards. It lights up with the coins that the family's members earn. */
export class WelfareRoad {
  /** Whether a reward can be claimed. */
  isWaiting = false;

  /** `changed` runs when `isWaiting` may have changed. */
  constructor(
    private readonly view: FamilyHallView,
    private readonly changed: () => void,
  ) {
    const show = (welfare: FamilyWelfare) => this.show(welfare);
    listen(view, {
      QUERY_FAMILY_PROGRESS_REWARD_RET: show,
      GET_FAMILY_PROGRESS_REWARD_RET: show,
      UPDATE_PROGRESS_CROSSDAY: (welfare) => {
        tip(WELFARE_RENEWED);
        show(welfare);
      },
      NEW_DAY: () => this.load(),
      RESYNC_PLAYER: () => this.load(),
    });
    view.boxPk.visible = false;
    view.roadPanel.on('press', view, () => this.hideRewardTips());
  }

  load(): void {
    // With the feature closed nothing is asked, so this call brings no answer that would show the
    // box.
    if (FamilyMgr.getInstance().is_open_family_donut) sendReqQueryProgressReward();
  }

  private show({ day_money, list }: FamilyWelfare): void {
    const { boxPk, boxRoad } = this.view;
    boxPk.visible = true;
    boxPk.getChildByName('money').text =
      GameLanguage.getTextById(FAMILY_EARNED_TODAY) + toBigNumberShortString(day_money);
    this.hideRewardTips();
    // The stops are fixed nodes of the layout: with three rewards and five stops, the last two are
    // hidden.
    for (const [i, stop] of boxRoad.children.entries()) {
      const reward = list[i];
      stop.visible = reward !== undefined;
      if (!reward) continue;
      this.showReward(stop, reward, i);
      // The stretch begins at the condition of the reward before, or at 0 for the first.
      lightDots(stop, list[i - 1]?.condition ?? 0, reward.condition, day_money);
    }
    this.isWaiting = list.some(({ status }) => status === WelfareStatus.CLAIMABLE);
    this.changed();
  }

  private showReward(stop: Node, reward: WelfareReward, index: number): void {
    const { condition, reward_list: rewards, status } = reward;
    showTrackStep(stop, { title: toBigNumberShortString(condition), rewards, state: status as number });
    // Answers draw on the same stops again, so the old handler goes first. Otherwise handlers
    // would pile up, and a tap would also act on an outdated `status`.
    stop.offAll('click').onClick(this.view, () => {
      notify('PLAY_EFFECT', 'ui_select');
      if (status === WelfareStatus.CLAIMABLE) sendReqGetProgressReward(index, { hold: stop });
      else this.onClickWelfareGift(stop, reward);
    });
    // Its press must not hide the tip that its click toggles.
    stop.offAll('press').on('press', this.view, (touch: Touch) => touch.stopPropagation());
  }

  /** Shows what a reward holds, or hides what is shown. */
  private onClickWelfareGift(stop: Node, { reward_list }: WelfareReward): void {
    const { reward_tips: tips } = this.view;
    if (tips.visible) return this.hideRewardTips();
    showGoods(tips, reward_list);
    // 24 plus 84 for each item, two at most: one reward gives 108, two or more give 192.
    tips.width = 24 + 84 * Math.min(2, reward_list.length);
    // Centres the tip on the stop: a stop at 165 that is 80 wide, with a tip of 192, gives 165 +
    // (80 - 192) / 2 = 109.
    tips.x = stop.x + (stop.width - tips.width) / 2;
    tips.visible = true;
  }

  private hideRewardTips(): void {
    this.view.reward_tips.visible = false;
  }
}

/** Lights the dots that lead from the reward before to this one. */
function lightDots(stop: Node, from: number, to: number, money: number): void {
  // Picks the dots by name and keeps the order of the children, which has to run from the reward
  // before towards this one.
  const dots = stop.children.filter(({ childName }) => /^img0\d$/.test(childName)) as Image[];
  for (const [i, dot] of dots.entries()) {
    // Spaces the thresholds evenly, both ends included: from 100 to 400 with four dots they are
    // 100, 200, 300 and 400, so 250 coins light two. It takes at least two dots, since a single
    // one would divide 0 by 0 and stay unlit.
    const isReached = money >= from + ((to - from) * i) / (dots.length - 1);
    dot.skin = ResManager.getResDir(`union/img_dot${isReached ? 2 : 1}.png`);
  }
}
