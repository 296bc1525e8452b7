/*
 * Lets the player fill the slots of a handbook pack and orders it. `updateView` reads the pack
 * from `PetBookMgr`, so `giftInfo` must be set before it runs. Taps on the two lists change
 * `itemSlot`, and `focus` then redraws both lists from it. Buying passes a copy of the chosen ids
 * to `MarketMgr`, and the view closes when the countdown ends or the server reports that no pack
 * is on offer.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { getItemIcon } from '#config/items';
import { ITEM_ALREADY_CHOSEN, SLOT_FILLED, SLOTS_EMPTY } from '#config/TextId';
import { toBigNumberShortString } from '#config/text/shortNumbers';
import { tip } from '#config/tip';
import { listen } from '#core/listen';
import { Handler, type Image, type Label, type Node } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import { showsCashGoods } from '#market/mode';
import { getMarketGood, type MarketGood } from '#market/tables';
import { CountdownRenderer } from '#ui/CountdownRenderer';
import * as ui from '#ui/pages';
import { checkCanPay, priceText } from '../../components/offerPrice';
import { setImage, showGrade } from '../../components/parts';
import { kindRow } from '../../model/tables';
import { PetBookMgr } from '../PetBookMgr';

/**
 * Marks a slot without an item, so no item in a pack may have the id 0.
 */
const EMPTY = 0;

/** Offers the pack of the latest handbook entry. The player fills each of its slots with a different item. */
export class PetBookGiftView extends ui.game.petBreed.DogBookGiftUI {
  private giftId = 0;
  private good: MarketGood | undefined;
  /** The id of the item in each slot. */
  private itemSlot: number[] = [];
  /**
   * The slot that the next chosen item goes into. It stays on the last filled slot once all are
   * full.
   */
  private focusSlotIndex = 0;
  private readonly countdown = new CountdownRenderer(this.labTime);

  /**
   * Field initialisers run right after the base constructor, so `listAdd` and `choose` must
   * already exist by then.
   */
  private readonly slots = this.listAdd.onRender(this, (cell, id: number, index) => {
    cell.getChildByName('imgSelect').visible = index === this.focusSlotIndex;
    cell.getChildByName('imgAdd').visible = id === EMPTY;
    cell.getChildByName('imgSub').visible = id !== EMPTY;
    showItem(cell.getChildByName('item'), id, index === this.focusSlotIndex);
  });

  private readonly pool = this.choose.onRender(this, (cell, id: number) => {
    cell.getChildByName('imgGet').visible = this.itemSlot.includes(id);
    showItem(cell.getChildByName('item'), id, this.itemSlot.includes(id));
  });

  override init(): void {
    super.init();
    this.btnClose.onClick(this, this.closeView);
    this.btn_buy.onClick(this, this.onBtnBuy, { throttle: 1000 });
    this.slots.onMouse(this, ({ type }, index) => type === 'click' && this.emptySlot(index));
    this.pool.onMouse(
      this,
      ({ type }, index) => type === 'click' && this.chooseItem(this.pool.array[index]!),
    );
    // A failed order makes the button usable again, since `onBtnBuy` disables it. A `gift_id` of 0
    // means that no pack is left to show, so the view closes.
    listen(this, {
      ORDER_FAILED: () => this.enableBuying(true),
      REQ_GET_RECOMMEND_GIFTPACK_INFO_RET: ({ gift_id }) => gift_id || this.closeView(),
    });
  }

  override openComplete(): void {
    this.loop.play(0, true);
  }

  override closeComplete(): void {
    this.loop.stop();
    this.countdown.stop();
    this.visible = false;
  }

  /** Shows the pack on offer, with no item chosen. */
  updateView({ grade, kind }: { grade: number; kind: string }): void {
    const { gift_id, end_time } = PetBookMgr.getInstance().giftInfo;
    const gift = getGeneralConfig('pet_handbook/gift')![gift_id]!;
    const good = getMarketGood(gift.iGoodsID)!;
    [this.giftId, this.good] = [gift_id, good];
    this.text01.text = `${kindRow(kind)?.cName}!`;
    setImage(this.imgDog, kindRow(kind)?.cAdultFullSrc);
    showGrade(this.imgS, grade);
    this.btn_buy.label = priceText(good);
    this.boxOFF.visible = !!good.cDiscountShow && showsCashGoods();
    this.labPriceold.text = good.cOriPrice ?? '';
    this.labOffNum.text = good.cDiscountShow ?? '';
    this.labGems.text = good.iGoodsAmount1 ?? 0;
    this.enableBuying(true);
    // One empty slot per item to choose: an `iItemCnt` of 3 gives [0, 0, 0]. This comes before the
    // lists are filled because their render callbacks read `itemSlot`.
    this.itemSlot = Array(gift.iItemCnt).fill(EMPTY);
    // "60|61|62" becomes [60, 61, 62].
    this.pool.array = gift.iItemID.split('|').map(Number);
    this.focus(0);
    // `end_time` is in seconds, the countdown in milliseconds.
    this.countdown.resetAndStart(end_time * 1000, null, 1000, Handler.once(this, this.closeView));
  }

  /**
   * On a slot that is already empty, this only moves the focus there.
   */
  private emptySlot(index: number): void {
    this.itemSlot[index] = EMPTY;
    this.focus(index);
  }

  private chooseItem(id: number): void {
    // Tested first, so with all slots full each tap on the pool gives this tip, even for an item
    // that is already chosen.
    if (this.itemSlot[this.focusSlotIndex] !== EMPTY) return tip(SLOT_FILLED, 'petbookgift1');
    if (this.itemSlot.includes(id)) return tip(ITEM_ALREADY_CHOSEN, 'petbookgift2');
    this.itemSlot[this.focusSlotIndex] = id;
    // Moves on to the first empty slot: with [63, 0, 0] the focus goes to 1. If none is empty it
    // stays, and the player has to empty a slot to change the choice.
    this.focus(this.itemSlot.includes(EMPTY) ? this.itemSlot.indexOf(EMPTY) : this.focusSlotIndex);
  }

  private focus(index: number): void {
    this.focusSlotIndex = index;
    // The pool's items stay the same, but their marks depend on `itemSlot`, so it is refreshed as
    // well.
    this.slots.array = [...this.itemSlot];
    this.pool.refresh();
  }

  private onBtnBuy(): void {
    if (!checkCanPay()) return;
    if (this.itemSlot.includes(EMPTY)) return tip(SLOTS_EMPTY, 'pet_handbook_gift');
    // Stays disabled until `ORDER_FAILED` arrives or `updateView` shows a pack again, so one
    // choice isn't ordered twice.
    this.enableBuying(false);
    MarketMgr.getInstance().createOrder(String(this.good!.iChargeID), 1, {
      gift_id: this.giftId,
      item_id_list: [...this.itemSlot],
    });
  }

  private enableBuying(isEnabled: boolean): void {
    this.btn_buy.gray = this.btn_buy.disabled = !isEnabled;
  }
}

/**
 * Used for slots and pool alike. An id without a row, as for an empty slot, gets only its
 * background.
 */
function showItem(slot: Node, id: number, isMarked: boolean): void {
  const item = getGeneralConfig('pet_handbook/op_item')?.[id];
  setImage(slot as Image, isMarked ? 'common/img_special_reward_bg.png' : 'common/img_reward_bg.png');
  if (!item) return;
  setImage(slot.getChildByName<Image>('imgItem'), getItemIcon(item.iItemType));
  slot.getChildByName<Label>('labelNum')!.text = toBigNumberShortString(item.iItemAmount);
}
