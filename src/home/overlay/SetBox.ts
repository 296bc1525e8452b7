/*
 * Fills a grid with the looks of one area at a time, under a tab for each area that has any.
 * Opening the box fixes the mode by set id, gathers the areas and picks one; showing an area then
 * loads the grid. Each load computes the options again, so the selection is matched by look and
 * not by object. A tap previews a locked look or wears an unlocked one, and the badge comes from
 * the ticket manager.
 */
import { AREA_NOT_REACHED, AREA_UNFINISHED, SET_NOT_BUILT } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import type { List } from '#engine';
import { homeData } from '../data/homeData';
import { areaOfPos } from '../data/rules';
import { type AreaTab, drawAreaTab } from '../looks/areaTab';
import { FurnitureTicketMgr } from '../looks/FurnitureTicketMgr';
import { drawLookCell, type LookCell } from '../looks/lookCell';
import { awaitsFirstChoice, isSameLook, type LookOption, setOption } from '../looks/options';
import { previewLook, revertPreviews } from '../looks/previews';
import { UnlockBox } from '../looks/UnlockBox';
import { refuseUntilRepaired, wearLook } from '../looks/wearLook';
import { getHomeSetInfo, getSetAllPosBySetId } from '../tables/furnitureSets';
import { getHouseAreaIdArr, getHouseAreaInfo } from '../tables/houses';
import type { Boxes, Overlay } from './Boxes';

/** Dresses the shown house area by area: with the pieces of one set, or with the colours of all its furniture. */
export class SetBox {
  /** Empty for the colours of the whole house. */
  private setId = '';
  /**
   * Kept when the box closes, so that the next opening can return to it. Zero means that no area
   * has been shown yet.
   */
  private selectAreaId = 0;
  private selected: LookOption | undefined;
  private readonly tickets = FurnitureTicketMgr.getInstance();
  private readonly tabs: List<number>;
  private readonly grid: List<LookOption>;
  private readonly unlockBox: UnlockBox;

  constructor(
    private readonly view: Overlay,
    private readonly boxes: Boxes,
    /** Opens the colours of new furniture, whose first one is free. */
    private readonly chooseFirstColor: (posId: string) => void,
  ) {
    this.tabs = view.setTabList.onRender(view, (tab, areaId: number) => this.onSetTabListRender(tab, areaId));
    this.tabs.onSelect(view, (index) => this.onSetTabItemSelect(index));
    this.grid = view.setFurnitureList.onRender(view, (cell, item: LookOption, index) =>
      this.onSetFurnishingRender(cell, item, index),
    );
    this.grid.onSelect(view, (index) => this.onSetFurnitureItemSelect(index));
    this.unlockBox = new UnlockBox(view.boxFurnitureTicket, this.grid, '_go_to_FurnitureSet_view1');
    view.btn_switch01.onClick(view, () => this.onBtnSetSwitch(-1));
    view.btn_switch02.onClick(view, () => this.onBtnSetSwitch(1));
    // Only the badge has changed here, so the cells are drawn again without loading the options or
    // hiding the price.
    listen(view, { UPDATE_FURNITURE_TICKET_SET_REDPOINT: () => this.redraw() });
  }

  /** Opens on the given area, or else where the badge is, or where it was last. */
  showFurnitureSet(setId = '', tabAreaId?: number): void {
    // This has to come before the set id is stored, or a second call would switch the open grid to
    // another set at its next update.
    if (this.boxes.isBoxVisible('furnitureSet')) return;
    this.setId = setId;
    // Areas without options get no tab, and with no areas left the box doesn't open.
    const areas = [...this.itemShowInfo()].flatMap(([areaId, items]) => (items.length > 0 ? areaId : []));
    if (areas.length === 0) return;
    this.tabs.array = areas.sort((a, b) => getHouseAreaInfo(a).showSeq - getHouseAreaInfo(b).showSeq);
    this.boxes._showBox('furnitureSet');
    this.tickets.checkSetFurnitureListRedPoint();
    const { areaId, index } = this.tickets.furnitureSetListRedPointData;
    // The first id that has a tab wins, and zero or undefined is passed over. With tabs 2 and 5, a
    // badge on 3 and 5 shown last, 5 opens. The badge doesn't count for a single set.
    const wanted = [tabAreaId, setId ? 0 : Number(areaId), this.selectAreaId];
    this.showArea(wanted.find((id) => id && areas.includes(id)) ?? areas[0]!);
    // `showArea` scrolls the grid to its start, so scrolling to the badge has to come after it.
    if (this.hasBadge(this.selectAreaId)) this.grid.scrollTo(index);
  }

  updateSetList(): void {
    // New looks also arrive while the box is closed. Nothing is lost by skipping them, as opening
    // loads the options afresh.
    if (!this.boxes.isBoxVisible('furnitureSet')) return;
    const items = this.itemShowInfo().get(this.selectAreaId) ?? [];
    const unLockCount = items.filter(({ isLock }) => !isLock).length;
    this.grid.array = items;
    // With 3 of 12 looks unlocked, the bar stands at 0.25 and the label reads 3/12.
    this.view.setProgress.value = unLockCount / items.length;
    this.view.labSetProgress.text = `${unLockCount}/${items.length}`;
    this.unlockBox.hide();
  }

  private itemShowInfo(): Map<number, LookOption[]> {
    if (!this.setId) return this.tickets.getFurnitureSetCurHouseTaskShowInfo();
    const rank = (piece: string) => getHomeSetInfo(piece)?.iImportantLevel ?? 0;
    const pieces = getSetAllPosBySetId(this.setId).sort((a, b) => rank(a) - rank(b));
    const items = pieces.flatMap((piece) => setOption(piece) ?? []);
    const areas = getHouseAreaIdArr(homeData().houseId);
    // Each area of the house gets an entry, even an empty one; `showFurnitureSet` drops those.
    // Pieces in other houses fall out here.
    return new Map(areas.map((areaId) => [areaId, items.filter(({ posId }) => areaOfPos(posId) === areaId)]));
  }

  private showArea(areaId: number): void {
    this.selectAreaId = areaId;
    this.selected = undefined;
    this.updateSetList();
    this.grid.scrollTo(0);
    // Leaves the tab before the chosen one in sight: index 3 scrolls to 2, and index 0 stays at 0.
    this.tabs.scrollTo(Math.max(0, this.tabs.array.indexOf(areaId) - 1));
    this.redraw();
    notify('PLAY_EFFECT', 'common_click');
  }

  private redraw(): void {
    this.tabs.refresh();
    this.grid.refresh();
  }

  private hasBadge(areaId: number): boolean {
    // The badge data holds its area id as a string, hence the conversion. Its index counts in the
    // grid of the whole house, so it would mark a wrong cell in a single set.
    return !this.setId && this.tickets.furnitureSetListRedPointData.areaId === String(areaId);
  }

  private onSetTabListRender(tab: AreaTab, areaId: number): void {
    drawAreaTab(tab, areaId, areaId === this.selectAreaId, this.hasBadge(areaId));
  }

  private onSetFurnishingRender(cell: LookCell, item: LookOption, index: number): void {
    drawLookCell(cell, item, isSameLook(item, this.selected));
    cell.getChildByName('iconRed').visible =
      this.hasBadge(this.selectAreaId) && index === this.tickets.furnitureSetListRedPointData.index;
  }

  private onSetTabItemSelect(index: number): void {
    const areaId = this.tabs.array[index]!;
    if (!homeData().isAreaOpen(areaId)) tip(AREA_NOT_REACHED, '__onSetTabItemSelect__');
    else if (areaId !== this.selectAreaId) this.showArea(areaId);
  }

  private onBtnSetSwitch(step: number): void {
    const areaId = this.tabs.array[this.tabs.array.indexOf(this.selectAreaId) + step];
    // Stepping past either end gives no area, so the button does nothing there.
    if (!areaId) return;
    // The arrows ask for more than the tabs do: all tasks of the area must be finished, while a
    // tab only needs it to be open.
    if (homeData().isAreaAllTaskFinished(areaId)) this.showArea(areaId);
    else tip(AREA_UNFINISHED, '_onBtnSetSwitch');
  }

  /** Previews of set pieces add up; a colour's ends when another colour is tapped. */
  private onSetFurnitureItemSelect(index: number): void {
    const [item, previous] = [this.grid.array[index]!, this.selected];
    if (refuseUntilRepaired()) return;
    // This has to precede the tip below, because furniture that awaits its first colour can count
    // as not built too.
    if (!item.isBuilded && awaitsFirstChoice(item.posId)) return this.chooseFirstColor(item.posId);
    if (!item.isBuilded) return tip(SET_NOT_BUILT);
    const isSame = isSameLook(item, previous);
    this.selected = item;
    this.grid.refresh();
    if (previous && !previous.isSet && !isSame) revertPreviews(previous.posId);
    if (item.isLock) {
      this.unlockBox.show(index);
      // A second tap on the same locked look only brings its price back, as the preview is already
      // on the map.
      if (!isSame) previewLook(item);
    } else {
      this.unlockBox.hide();
      // Tapping the selected look again does nothing once it is in use, but asks for it again
      // until then.
      if (!isSame || !item.isUsing) wearLook(item);
    }
  }
}
