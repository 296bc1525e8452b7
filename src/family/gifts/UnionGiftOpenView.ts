import { getGeneralConfig } from '#config/getGeneralConfig';
import type { ItemAmount } from '#config/items';
import { getRewardContentByRewardId } from '#config/rewards';
import { notify } from '#core/GameFacade';
import { playerId } from '#core/playerChange';
import * as ui from '#ui/pages';
import { showGoods } from '#ui/reward/showItems';
import { sendGetFamilyLivenessGift } from './requests';
import { rewardKeyOf } from './rules';
import { showGiver } from './showGiver';
import { type FamilyGift, GiftSource } from './wire';

/** The distance between two rewards. */
const SLOT = 130;

/** One of the family's gifts, which the player opens. */
export class UnionGiftOpenView extends ui.game.union.UnionGIftOpenUI {
  /** The player has asked for what is in this gift. */
  isWaiting = false;
  /** What was in the gift, until the pop-up for rewards has taken over. */
  private rewards?: readonly ItemAmount[];

  override init(): void {
    super.init();
    this.btnBack.onClick(this, this.closeView);
    this.opencheck.on('complete', this, this.closeView);
  }

  override openComplete(): void {
    if (!this.rewards) this.loop.play(0, true);
  }

  updateView(gift: FamilyGift): void {
    this.isWaiting = false;
    const giver = this.mainBox.getChildByName('rest').getChildByName('playerInfo2');
    showGiver(giver.getChildByName('box_ava'), gift, '');
    giver.getChildByName('name').text = gift.name;
    const reward = getGeneralConfig('liveness/reward')?.[rewardKeyOf(gift, playerId())];
    const slots = this.mainBox.getChildByName('rest').getChildByName('boxAward');
    const rewards = reward ? getRewardContentByRewardId(reward.iAwardID) : [];
    showGoods(slots, rewards);
    slots.x = (this.width - rewards.length * SLOT) / 2;
    const button = this.mainBox.getChildByName('rest').getChildByName('done');
    const open = () => {
      this.isWaiting = true;
      sendGetFamilyLivenessGift([gift.tag], GiftSource.SINGLE, { hold: button });
    };
    button.onClick(this, open, { strict: true });
  }

  /** Bursts the gift open. The rewards follow when the page has closed, however that happens. */
  playRecvRewardAni(rewards: readonly ItemAmount[]): void {
    this.rewards = rewards;
    this.loop.stop();
    this.opencheck.play();
  }

  override destroy(): void {
    if (this.destroyed) return;
    super.destroy();
    if (this.rewards) notify('COMMON_GET_AWARD', { data: [...this.rewards], with_bg: true });
  }
}
