/*
 * Shows one of three boxes on the page at a time, each with an opening and a looping timeline. The
 * mediator calls the three `show` methods; each goes through `showBox` first and then fills its
 * own slots, card or list.
 */
import type { ItemAmount } from '#config/items';
import { getRewardContentByRewardId } from '#config/rewards';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import type { Node, Timeline } from '#engine';
import * as ui from '#ui/pages';
import { showGoods, showRewardItem } from '#ui/reward/showItems';
import { showCard } from '../playerCard';
import { RED_BAG_HELP_REWARD } from '../rules';
import type { FinalReward } from './notifications';
import { SuperRedbagMediator } from './SuperRedbagMediator';
import { splitItems } from './splitItems';

/**
 * Three full rows in the page's list, which has five columns.
 */
const FINAL_SLOTS = 15;

/** The three stages of a super red bag: ready to share, its common reward, and the reward of a friend's help. */
export class SuperRedbagView extends ui.game.main.SupperGiftUI {
  static readonly mediator = SuperRedbagMediator;

  private readonly finalRewards = this.lstReward.onRender(this, showRewardItem);

  showReadyToShare(): void {
    this.showBox(this.boxBefore, this.before_Open, this.loop_hongbaoyu);
    showGoods(this.boxAward, getRewardContentByRewardId(RED_BAG_HELP_REWARD));
  }

  showCommonReward(reward: readonly ItemAmount[]): void {
    this.showBox(this.boxAfter, this.after_open, this.after_loop);
    // The number of slots comes from the page. With five slots, a single item of 10 becomes five
    // of 2, and one of 7 becomes 2, 2, 2 and 1.
    showGoods(this.boxGifts, splitItems(reward, this.boxGifts.children.length));
  }

  showFinalReward(record: FinalReward): void {
    // `player_info` replaces the record as a whole: a field missing from it gets the default, not
    // the record's value.
    const { name = '', gender = 0, icon = '' } = record.player_info ?? record;
    this.showBox(this.boxSuccess, this.success_open, this.success_Loop);
    showCard(this.playerInfo2, { name, gender, icon });
    // `showCard` has just written a shortened name, so the full one must be set after it.
    this.playerInfo2.getChildByName('name').text = name;
    this.labMessage.text = MessageTextTransUitl.checkString(record.words ?? '');
    this.finalRewards.array = splitItems(record.reward_list ?? [], FINAL_SLOTS);
  }

  private showBox(shown: Node, opening: Timeline, loop: Timeline): void {
    for (const box of [this.boxBefore, this.boxAfter, this.boxSuccess]) box.visible = box === shown;
    // A loop left running would go on animating a hidden box.
    for (const timeline of [this.loop_hongbaoyu, this.after_loop, this.success_Loop]) timeline.stop();
    // The mediator disables a box when it leaves it, and the same box can be shown again for the
    // next help.
    shown.disabled = false;
    opening.play();
    loop.play(0, true);
  }
}
