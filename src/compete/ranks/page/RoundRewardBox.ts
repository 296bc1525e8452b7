/*
 * Asks the server what the last round has brought and leads the player through it. An owner's
 * reward is claimed as soon as the answer comes, while a gift waits in a box until the player taps
 * its button. The round id from the answer is kept for the claim. From `query` until `finish` the
 * box counts as busy, and `afterwards` holds back a step that has to wait for that.
 */
import { GameLanguage } from '#config/GameLanguage';
import { CHAMPIONS_GIFT } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { clock, Handler } from '#engine';
import { GameMessageMgr, showReason } from '#net/GameMessageMgr';
import type { Refusal } from '#net/Requests';
import { showHead } from '#ui/components/showHead';
import type * as ui from '#ui/pages';
import { showRewardItem } from '#ui/reward/showItems';
import type { RoundGiver, RoundReward } from '../wire';

type Page = ui.game.home.RankNewUI;

const DELAY_MS = 500;

/** What the last round in the hall of fame has brought: players claim their own at once, and thank for a gift. */
export class RoundRewardBox {
  private roundId = 0;
  private isBusy = false;
  private next: (() => void) | undefined;

  constructor(private readonly page: Page) {
    page.btnGoHouse.onClick(page, () => this.claim(), { strict: true });
  }

  /** Runs `next` once the player has seen what the round has brought. */
  afterwards(next: () => void): void {
    // Only one step can wait: a second call while busy replaces the first. Before `query` has been
    // called, `next` runs at once.
    if (this.isBusy) this.next = next;
    else next();
  }

  query(): void {
    this.isBusy = true;
    const show = (reward: RoundReward) => {
      if (reward.reward_list.length === 0) return this.finish();
      this.roundId = reward.round_id;
      // The empty function replaces `showReason`: the player has tapped nothing here, so a refusal
      // stays silent.
      if (reward.is_owner) this.claim(() => {});
      else clock.once(DELAY_MS, this.page, () => this.showPeakRewardBox(reward));
    };
    const options = { onRefused: () => this.finish(), page: this.page };
    GameMessageMgr.ask('realtime_rank/query_pre_peak_settlement_reward', {}, show, options);
  }

  private showPeakRewardBox({ given_reward_user_info: giver, reward_list }: RoundReward): void {
    const { page } = this;
    page.boxFameRewards.visible = true;
    page.dianzan.play();
    page.boxFame.visible = page.FameMsg.visible = !!giver;
    if (!giver) return;
    this.showGiver(giver);
    // `show` has already returned for an empty list, so the first item exists.
    showRewardItem(page.FameMsg, reward_list[0]!);
  }

  private showGiver({ player_id, icon, star, name }: RoundGiver): void {
    const { boxFame } = this.page;
    showHead(boxFame.getChildByName('head'), player_id, { icon }, 'RealtimeRankView');
    boxFame.getChildByName('name').text = GameLanguage.getFormatTextByTextID(CHAMPIONS_GIFT, { name });
    boxFame.getChildByName('starNum').text = star;
  }

  /** The reward is shown even if the page has closed by then. */
  private claim(explain: (refusal: Refusal) => void = showReason): void {
    const callback = Handler.once(this.page, () => this.finish());
    const onRefused = (refusal: Refusal) => {
      explain(refusal);
      callback.run();
    };
    // Hiding the box before the reply also takes its button away, so a second tap can't claim
    // again.
    this.page.boxFameRewards.visible = false;
    GameMessageMgr.ask(
      'realtime_rank/get_pre_peak_settlement_reward',
      { round_id: this.roundId },
      ({ reward_list }) => notify('COMMON_GET_AWARD', { data: reward_list, with_bg: true, callback }),
      { needReSend: true, onRefused },
    );
  }

  private finish(): void {
    // Cleared before `next` runs, so that a call of `afterwards` from inside it runs at once
    // instead of being stored and then wiped below.
    this.isBusy = false;
    this.next?.();
    this.next = undefined;
  }
}
