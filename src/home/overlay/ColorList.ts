import { ConstVal } from '#config/ConstVal';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { CHANGE_LOOK, LOOK_LOCKED, PICK_COLOR, TICKETS_NOT_SOLD } from '#config/TextId';
import { getTextById } from '#config/texts';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { clock, type List } from '#engine';
import { MarketMgr } from '#market/MarketMgr';
import { MarketGoodType } from '#market/marketTypes';
import { EVENT_UPDATE_PLAYER_PROP } from '#player/bag/amountNotifications';
import { PlayerProxy } from '#player/PlayerProxy';
import { homeData } from '../data/homeData';
import { areaOfPos, houseOfArea } from '../data/rules';
import { drawLookCell, fillCard, type LookCell } from '../looks/lookCell';
import { _reqSetColorNet } from '../looks/lookRequests';
import {
  awaitsFirstChoice,
  firstChoiceOptions,
  getFurnishingSelectListItemInfoArr,
  isSameLook,
  type LookOption,
} from '../looks/options';
import { previewLook, revertPreviews } from '../looks/previews';
import { UnlockBox } from '../looks/UnlockBox';
import { refuseUntilRepaired, wearLook } from '../looks/wearLook';
import type { Boxes, Overlay } from './Boxes';

const [CELL_WIDTH, FRAME_WIDTH] = [144, 72];
/** Of more than four cells, the fifth shows in part. */
const MOST_CELLS = 4.3;
/** How long a confirmed first colour stays on the map without the server's reply. */
const REPLY_WAIT_MS = 3000;

/** The looks of one piece of furniture. Owned ones are applied when picked, and locked ones are previewed. */
export class ColorList {
  /** The list is open on new furniture: picks are previews, and one colour is confirmed at the end. */
  isFirstChoice = false;
  /** New furniture whose first colour has been asked for, perhaps without a reply yet. */
  private readonly chosen = new Set<string>();
  private colorChangePrefix = '';
  private picked: LookOption | undefined;
  private readonly list: List<LookOption>;
  private readonly unlockBox: UnlockBox;

  constructor(
    private readonly view: Overlay,
    private readonly boxes: Boxes,
  ) {
    this.list = view.furnishingList.onRender(view, (cell, option: LookOption) =>
      this.onFurnishingListRender(cell, option),
    );
    this.list.onSelect(view, (index) => this.onFurnishListItemSelect(index));
    // Scrolling the list would otherwise drag the map too.
    this.list.on('press', view, view.onMouseDown);
    this.unlockBox = new UnlockBox(view.boxUnlockColor, this.list, '_go_to_FurnitureSet_view2');
    const offer = (good: MarketGoodType) => () => {
      if (!MarketMgr.getInstance().check_show_flash_sale_gift(good)) tip(TICKETS_NOT_SOLD);
    };
    view.haozhai1Add.onClick(view, offer(MarketGoodType.MANSION_TICKET));
    view.haozhai2Add.onClick(view, offer(MarketGoodType.ADV_MANSION_TICKET));
    const count = () => this.countMansionTickets();
    listen(view, {
      [EVENT_UPDATE_PLAYER_PROP(T.MANSION_TICKET)]: count,
      [EVENT_UPDATE_PLAYER_PROP(T.ADV_MANSION_TICKET)]: count,
    });
  }

  /** Whether a position's furniture is built and has more than one look. */
  static hasChoice(posId: string): boolean {
    const isBuilt = (homeData().posInfo.get(posId)?.level ?? 0) > 0;
    return isBuilt && getFurnishingSelectListItemInfoArr(posId).length > 1;
  }

  /** Furniture of the shown house that still needs its first colour. None can be picked while anything is damaged. */
  get unchosen(): string | undefined {
    const home = homeData();
    if (home.hasNeedRepairPos() || ConstVal('IF_OPEN_CHANGE_COLOR') === 0) return undefined;
    return [...home.posInfo.keys()].find(
      (posId) =>
        houseOfArea(areaOfPos(posId)) === home.houseId && awaitsFirstChoice(posId) && !this.chosen.has(posId),
    );
  }

  show(posId: string): void {
    const { view } = this;
    this.boxes._showBox('furnishing');
    notify('LOOK_AT_FURNITURE', posId);
    clock.clear(view, revertPreviews);
    revertPreviews();
    this.colorChangePrefix = posId;
    this.isFirstChoice = awaitsFirstChoice(posId);
    this.updateListByFurnitureColor();
    this.picked = this.list.array.find(({ isUsing }) => isUsing) ?? this.list.array[0];
    this.list.scrollTo(0);
    view.labColors.text = getTextById(this.isFirstChoice ? PICK_COLOR : CHANGE_LOOK);
    view.furnishingBox.width = FRAME_WIDTH + CELL_WIDTH * Math.min(this.list.array.length, MOST_CELLS);
  }

  updateListByFurnitureColor(): void {
    if (!this.boxes.isBoxVisible('furnishing')) return;
    const optionsOf = this.isFirstChoice ? firstChoiceOptions : getFurnishingSelectListItemInfoArr;
    this.list.array = optionsOf(this.colorChangePrefix);
    this.picked = this.list.array.find((option) => isSameLook(option, this.picked));
    this.hidePrice();
  }

  colorBtnSureLogic(): void {
    const { picked } = this;
    if (picked?.isLock) return tip(LOOK_LOCKED, '__color_btn_sure_logic_tips__');
    if (this.isFirstChoice && picked && !refuseUntilRepaired()) {
      this.isFirstChoice = false;
      this.colorChangePrefix = '';
      this.chooseFirst(picked.posId, picked.color);
      clock.once(REPLY_WAIT_MS, this.view, revertPreviews, picked.posId);
    }
    this.boxes.hideBox('furnishing');
  }

  /**
   * Takes the preview back. A first choice that wasn't made falls on the plain colour. If it has to wait, for a repair or
   * because the player has turned to another box, it comes before the next tasks.
   */
  colorBtnCloseLogic(isReplaced: boolean): void {
    revertPreviews(this.colorChangePrefix);
    const mustWait = isReplaced || homeData().hasNeedRepairPos();
    if (this.isFirstChoice && !mustWait) this.chooseFirst(this.colorChangePrefix, 0);
    this.isFirstChoice = false;
    this.hidePrice();
  }

  private chooseFirst(posId: string, color: number): void {
    this.chosen.add(posId);
    _reqSetColorNet(posId, color);
  }

  private onFurnishingListRender(cell: LookCell, option: LookOption): void {
    drawLookCell(cell, option, isSameLook(option, this.picked));
    if (this.isFirstChoice && !option.isLock) fillCard(cell);
  }

  private onFurnishListItemSelect(index: number): void {
    const option = this.list.array[index];
    if (!option || refuseUntilRepaired()) return;
    this.picked = option;
    this.list.refresh();
    this.hidePrice();
    if (option.isLock || this.isFirstChoice) previewLook(option);
    else wearLook(option);
    if (option.isLock && !this.isFirstChoice) this.showPrice(index, option);
  }

  private showPrice(index: number, { otherUnlock }: LookOption): void {
    this.unlockBox.show(index);
    this.view.numHaozhai.visible = Boolean(otherUnlock.mansion_ticket || otherUnlock.adv_mansion_ticket);
    this.countMansionTickets();
  }

  private countMansionTickets(): void {
    const { view } = this;
    const { bag } = PlayerProxy.getCurPlayerProxy();
    view.haozhai1Num.text = bag.getItemAmount(T.MANSION_TICKET);
    view.haozhai2Num.text = bag.getItemAmount(T.ADV_MANSION_TICKET);
  }

  private hidePrice(): void {
    this.unlockBox.hide();
    this.view.numHaozhai.visible = false;
  }
}
