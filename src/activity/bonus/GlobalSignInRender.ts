/*
 * Runs the sign-in tab that shows a single reward. If a reward can be claimed now, its goods
 * appear with the claim button; otherwise the next window's goods appear with a countdown. The
 * choice is made anew from the rewards and the given time at each render.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getRewardContentByRewardId } from '#config/rewards';
import { SIGN_IN_CLAIMED } from '#config/TextId';
import { showGoods } from '#ui/reward/showItems';
import { DAY_SECONDS, getHourMinuteSecondText } from '#util/time/durations';
import type { PresentView } from './PresentView';
import { SignInRender } from './SignInRender';
import { REWARD_STATE } from './wire';

const { NOT_RECEIVED, RECEIVED } = REWARD_STATE;

/** Shows one reward: the one that can be claimed now, or else the next one with the time until then. */
export class GlobalSignInRender extends SignInRender {
  protected override readonly offersAdFree = true;
  readonly box = this.page.boxQiandaonew;

  constructor(page: PresentView) {
    super(page);
    // Read at the time of the claim, not here, where no reward is known yet. The button is visible
    // only while there is a current reward.
    this.makeClaim(page.btnReceive, () => this.current!.type);
  }

  private get current() {
    return this.rewards.find(({ state }) => state === NOT_RECEIVED);
  }

  protected override doRender(now: number): void {
    const { page, rewards, current } = this;
    const later = rewards.find(({ timestamp_range: [start] }) => start > now);
    // The search takes the first window still to come, so the rewards must be in order of time,
    // and there must be at least one. After the day's last window the first one counts again, a
    // day later: with starts at 100 and 200 and the time at 250, the target is 100 + 86400, which
    // leaves 86250 seconds.
    const next = later ?? rewards[0]!;
    const start = next.timestamp_range[0] + (later ? 0 : DAY_SECONDS);
    const counts = {
      receive_cnt: rewards.filter(({ state }) => state === RECEIVED).length,
      total_cnt: rewards.length,
    };
    page.labelRemainTimes.text = GameLanguage.getFormatTextByTextID(SIGN_IN_CLAIMED, counts);
    page.btnReceive.visible = current !== undefined;
    page.boxCountdown.visible = current === undefined;
    page.labelNumber.text = getHourMinuteSecondText(Math.max(0, Math.floor(start - now)));
    showGoods(page.boxNext, getRewardContentByRewardId((current ?? next).reward_id));
  }
}
