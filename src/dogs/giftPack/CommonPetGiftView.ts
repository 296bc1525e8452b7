/*
 * Shows the pack held by CommonPetGiftMgr and redraws whenever the manager reports a change.
 * updateView fills in what belongs to the whole pack and then calls changeTab for the selected
 * tier, which is also all that runs when the player picks another tier. Purchases go back through
 * the manager, and the page closes when the pack has ended or its time is up.
 */
import { GameLanguage } from '#config/GameLanguage';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { BOUGHT_OF_ONE, externalTextId } from '#config/TextId';
import { toBigNumberShortString } from '#config/text/shortNumbers';
import { getTextById } from '#config/texts';
import { listen } from '#core/listen';
import { Handler, type Image, type Label, type Node } from '#engine';
import { getMarketGood } from '#market/tables';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { checkCanPay, priceText } from '../components/offerPrice';
import { setImage, showGrade } from '../components/parts';
import { kindRow } from '../model/tables';
import { askForRoom } from '../room/askForRoom';
import { CommonPetGiftMgr } from './CommonPetGiftMgr';
import type { PackTier } from './wire';

const TIER_NAMES = [101598, 101599, 101600, 101601] as const;
const DOT_WIDTH = 56;

/** Shows the pack of dogs, one tier at a time. */
export class CommonPetGiftView extends ui.game.petBreed.NewGiftDogUI {
  /** The selected tier, from 1. */
  private focusIndex = 1;
  private readonly countdown = new CountdownRenderer(this.time);
  private readonly tiers = this.gifLlist.onRender(this, (cell, _: PackTier, index) => {
    cell.getChildByName('iconSelect').visible = index + 1 === this.focusIndex;
  });

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.btnLeft.onClick(this, () => this.select(this.focusIndex - 1));
    this.btnRight.onClick(this, () => this.select(this.focusIndex + 1));
    this.tiers.onMouse(this, ({ type }, index) => type === 'click' && this.select(index + 1));
    this.btnBuy.onClick(this, this.buy);
    listen(this, { UPDATE_COMMON_PET_GIFT_PACK_VIEW: () => this.updateView() });
  }

  override openComplete(): void {
    this.loop.play(0, true);
  }

  override closeComplete(): void {
    this.loop.stop();
    this.visible = false;
  }

  updateView(): void {
    const { iID = 0, showed_end_time, extra = {} } = CommonPetGiftMgr.getInstance().petGiftinfo;
    const row = getGeneralConfig('pet_gift_pack/common')?.[iID];
    // A pack that has ended has no iID, so 0 finds no row and the page closes.
    if (!row) return this.closeView();
    // A changed pack may lack the selected tier.
    if (!extra[this.focusIndex]) this.focusIndex = 1;
    this.labTitle.text = row.cTitle;
    this.text01.text = getTextById(externalTextId(row.iStateTextID));
    // Integer keys come out in ascending order, so tier 1 is at index 0. This relies on the tiers
    // being numbered from 1 without gaps.
    this.tiers.array = Object.values(extra);
    this.tiers.width = DOT_WIDTH * this.tiers.array.length;
    this.changeTab();
    // The end is given in seconds and the countdown takes milliseconds. Without an end time, none
    // is started.
    if (showed_end_time)
      this.countdown.resetAndStart(showed_end_time * 1000, null, 1000, Handler.once(this, this.closeView));
  }

  /**
   * The tier is fixed at the press, so the order is for the dog that room was asked for, even if
   * the selection changes meanwhile.
   */
  private buy(): void {
    const { focusIndex } = this;
    const { pet_type } = this.tiers.array[focusIndex - 1]!;
    if (checkCanPay()) askForRoom(this, [pet_type], () => CommonPetGiftMgr.getInstance().buy(focusIndex));
  }

  /**
   * There is no range check here: showArrow hides an arrow that has no tier to lead to, and the
   * dots exist only for real tiers.
   */
  private select(tier: number): void {
    if (tier === this.focusIndex) return;
    (tier > this.focusIndex ? this.page_up : this.page_down).play();
    this.focusIndex = tier;
    this.changeTab();
  }

  private changeTab(): void {
    const { focusIndex } = this;
    const { goods_id, state, pet_type, valuate } = this.tiers.array[focusIndex - 1]!;
    const good = getMarketGood(goods_id)!;
    this.text02.text = getGiftLevel(focusIndex);
    // Tiers beyond the fourth share the last showcase, so tier 6 uses showcase_4.
    setImage(this.imgBox, `dogScenes/showcase_${Math.min(focusIndex, TIER_NAMES.length)}.png`);
    setImage(this.imgDog, kindRow(pet_type)?.cAdultFullSrc);
    showGrade(this.imgLevel, valuate);
    this.showArrow(this.btnLeft, focusIndex - 1);
    this.showArrow(this.btnRight, focusIndex + 1);
    this.btnBuy.label = priceText(good);
    // Blocked once bought, and also while a payment is under way; the manager empties buyChargeId
    // when it stores a new reply.
    this.btnBuy.gray = this.btnBuy.disabled =
      state !== 0 || CommonPetGiftMgr.getInstance().buyChargeId.includes(good.iChargeID);
    this.labelLimited.text = GameLanguage.getFormatTextByTextID(BOUGHT_OF_ONE, { num: Number(state !== 0) });
    // The columns count from 1 and the children from 0. A missing amount is shown as 0.
    for (const n of [1, 2, 3] as const) {
      const slot = this.gift1.children[n - 1]!;
      setImage(slot.getChildByName<Image>('imgItem'), good[`cGoodsSrc${n}`]);
      slot.getChildByName<Label>('labelNum')!.text = toBigNumberShortString(good[`iGoodsAmount${n}`] ?? 0);
    }
    // Renders the dots again, since their mark depends on focusIndex and not on their data.
    this.tiers.refresh();
  }

  /**
   * At tier 1 the left arrow gets number 0, which finds neither a tier nor a name, so it is
   * hidden.
   */
  private showArrow(arrow: Node, number: number): void {
    const tier = this.tiers.array[number - 1];
    arrow.visible = !!tier;
    if (tier) showGrade(arrow.getChildByName<Image>('imgLevel')!, tier.valuate);
    arrow.getChildByName<Label>('labName')!.text = getGiftLevel(number);
  }
}

function getGiftLevel(tier: number): string {
  const name = TIER_NAMES[tier - 1];
  return name ? getTextById(name) : '';
}
