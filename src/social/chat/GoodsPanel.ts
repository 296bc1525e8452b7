/*
 * Fills the lists of claws and puzzle fragments, and turns a tap on a cell into a gift request for
 * the dialog's current player. Both boxes share one drawer, so switching between them leaves the
 * drawer open. Notifications passed on by the mediator assign the lists again, and the cells read
 * the player's counts while they render. Refused claw gifts come back to be explained in a tip.
 */
import { LuckyBag } from '#board/orders/luckyBag/LuckyBag';
import type { ClawGift } from '#board/orders/luckyBag/LuckyBagCommand';
import { GiveState } from '#board/orders/luckyBag/wire';
import { numberImage, PuzzleMgr } from '#board/puzzle/PuzzleMgr';
import { FRAGMENTS } from '#board/puzzle/wire';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { ENOUGH_GIFTS_TODAY, NO_ADULT_DOG, NO_CLAW, NO_FRAGMENT } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { PetManager } from '#dogs/model/PetManager';
import { isAdult } from '#dogs/model/rules';
import type { List, Node, RowOf } from '#engine';
import { ResManager } from '#res/ResManager';
import type { SocialChatDialog } from './SocialChatDialog';

/** The fragment that the right arrow scrolls to. */
const SECOND_PAGE = 5;
const TAP = { strict: true, throttle: 500 };

/** The claws and puzzle fragments that the player can give to the other player, and the way to show them a dog. */
export class GoodsPanel {
  private readonly claws: List<number>;
  private readonly fragments: List<number>;

  constructor(private readonly view: SocialChatDialog) {
    this.claws = view.list_goods.onRender(view, (cell, type: number) => this.onLoadFuDai(cell, type));
    this.fragments = view.fragList.onRender(view, (cell, type: number) => this.fragListRender(cell, type));
    view.btnMore.onClick(view, () => this.toggleOptionBox(), { throttle: 200 });
    for (const button of [view.btn_goods, view.clawText])
      button.onClick(view, () => this.showFudaiPanel(view.clawBox));
    for (const button of [view.btn_puzzle, view.puzzleText])
      button.onClick(view, () => this.showFudaiPanel(view.fragBox));
    view.dogText.onClick(view, () => this.showOffDog());
    view.btnLeft.onClick(view, () => this.fragments.scrollTo(0, 200));
    view.btnRight.onClick(view, () => this.fragments.scrollTo(SECOND_PAGE, 200));
  }

  updateFuDai(): void {
    // Object keys are strings, so they are turned back into the numeric ids that the cells look
    // up. Without the table the list is empty.
    this.claws.array = Object.keys(getGeneralConfig('lucky_bag/fudai') ?? {}).map(Number);
  }

  updateFragments(): void {
    // As long as there is no puzzle data, the list gets that missing value instead of the
    // fragments.
    this.fragments.array = PuzzleMgr.getInstance().puzzle_data && FRAGMENTS;
  }

  /** Explains a refused gift. One without a `text` was sent from another page. */
  sendFuDai({ text }: ClawGift, ret: GiveState): void {
    if (text === undefined) return;
    // Any other result shows no tip here.
    if (ret === GiveState.LIMIT_REACHED) tip(ENOUGH_GIFTS_TODAY, 'Social_give_fudai_1');
    else if (ret === GiveState.NO_CLAW) tip(NO_CLAW, 'Social_give_fudai_2');
  }

  private toggleOptionBox(): void {
    const { drawers, box_goods, boxOption } = this.view;
    // While the drawer is open, this button closes it instead of toggling the menu.
    if (box_goods.visible) drawers.close();
    else boxOption.visible = !boxOption.visible;
  }

  private showOffDog(): void {
    const dataList = PetManager.getInstance()
      .getPetListInProxy()
      .filter(({ breedInfo }) => isAdult(breedInfo));
    // The drawer and the menu close in both cases, also when there is only a tip to show.
    this.view.drawers.closeAll();
    if (dataList.length === 0) tip(NO_ADULT_DOG, 'no dog to show');
    else notify('SHOW_OFF_PET_LIST', { dataList, talkerId: this.view.talk_to.id });
  }

  /** Shows one of the two boxes, or closes the panel if it already shows that one. */
  private showFudaiPanel(box: Node): void {
    const { view } = this;
    // Both flags are needed: closing the drawer hides box_goods but not the box inside it, so a
    // box can still be marked visible in a closed drawer.
    if (view.box_goods.visible && box.visible) return view.drawers.close();
    // Each box and its tab button get the same value, which keeps exactly the chosen pair active.
    view.clawBox.visible = view.btn_goods.selected = box === view.clawBox;
    view.fragBox.visible = view.btn_puzzle.selected = box === view.fragBox;
    // If the drawer is already open for the other box, this only hides the option menu and
    // returns, so a switch replays neither the animation nor the sound.
    view.drawers.open(view.box_goods);
    // Claws are filled in later, when UPDATE_FUDAI_INFO arrives, while fragments are drawn at once
    // from the data in PuzzleMgr.
    if (box === view.clawBox) notify('REQ_GET_FUDAI_INFO', false);
    else this.updateFragments();
  }

  private onLoadFuDai(cell: RowOf<SocialChatDialog['list_goods']>, item_id: number): void {
    // The ids come from the keys of this same table in updateFuDai, so the entry is expected to
    // exist.
    const { image, emo } = getGeneralConfig('lucky_bag/fudai')![item_id]!;
    // Missing claw data counts as none. A count of 0 gives a faded icon with "x0", and 3 gives a
    // full one with "x3".
    const count = LuckyBag.getInstance().fudaiData?.fudaiItem[item_id] ?? 0;
    Object.assign(cell.getChildByName('icon'), {
      skin: ResManager.getResDir(image),
      alpha: count > 0 ? 1 : 0.4,
    });
    cell.getChildByName('zhua_num').text = `x${count}`;
    // The text travels with the request and comes back in the answer, where sendFuDai uses it to
    // recognise gifts that it should explain.
    const give = () => {
      if (count <= 0) tip(NO_CLAW, 'Social_give_fudai_2');
      else notify('REQ_GIVE_FUDAI', { player_id: this.view.talk_to.id, item_id, text: emo, hold: cell });
    };
    cell.onClick(this.view, give, TAP);
  }

  private fragListRender(cell: RowOf<SocialChatDialog['fragList']>, item_type: number): void {
    const puzzle = PuzzleMgr.getInstance();
    const count = puzzle.countOf(item_type);
    cell.getChildByName('frag_id').skin = numberImage(item_type);
    // A fragment the player doesn't have gets the other picture and no number, unlike a claw,
    // which shows "x0".
    cell.getChildByName('icon').skin = puzzle.imageOf(item_type, count > 0 ? 'c' : 'd');
    cell.getChildByName('zhua_num').text = count > 0 ? `x${count}` : '';
    const give = () => {
      if (count <= 0) tip(NO_FRAGMENT, 'no fragment');
      else notify('REQ_GIVE_MSG_ITEM', { player_id: this.view.talk_to.id, item_type, hold: cell });
    };
    cell.onClick(this.view, give, TAP);
  }
}
