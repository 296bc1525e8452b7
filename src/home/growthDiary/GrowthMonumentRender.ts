/*
 * Draws the monument tab: the houses, the open areas of the current one, the score of the chosen
 * area and its looks. The constructor wires the lists and picks the first open area, and `render`
 * redraws everything for the area held in `area`. Tabs and arrow buttons both change it through
 * `selectArea`. Choosing a house leaves the scene instead, and the diary is then requested again
 * for the new one.
 */
import { HOUSE_LOCKED } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import type { List } from '#engine';
import { changeViewHouse } from '../building/houses';
import { homeData } from '../data/homeData';
import { drawHouseCell } from '../houses/houseCell';
import { HOUSES, isHouseOpen } from '../houses/houseLooks';
import { drawAreaTab } from '../looks/areaTab';
import { drawLookCell, fillCard, type LookCell } from '../looks/lookCell';
import { colorPositionsOf, getFurnishingSelectListItemInfoArr, type LookOption } from '../looks/options';
import { UnlockBox } from '../looks/UnlockBox';
import { FurnitureScoreManager } from '../score/FurnitureScoreManager';
import { areaKey } from '../score/rules';
import { ScoreStrip } from '../score/ScoreStrip';
import { getHouseAreaIdArr } from '../tables/houses';
import type { DiaryPage } from './packSlots';

const hasReward = (area: number): boolean =>
  FurnitureScoreManager.getInstance().areaHasProgressReward(areaKey(area));

/** The diary's tab with the score and all looks of each area of the shown house. Locked looks can be bought here. */
export class GrowthMonumentRender {
  /**
   * Stays 0 when the house has no open area; `render` then shows neither score nor looks.
   */
  private area = 0;
  private readonly areaList: List<number>;
  private readonly furnitureList: List<LookOption>;
  private readonly unlockBox: UnlockBox;
  private readonly score: ScoreStrip;

  constructor(private readonly view: DiaryPage) {
    // A house is marked if any of its areas has a reward, including areas that are not open,
    // whereas the tabs below list open areas only.
    view.listHome.onRender(view, (cell, house: number) =>
      drawHouseCell(cell, house, getHouseAreaIdArr(house).some(hasReward)),
    ).array = HOUSES;
    view.listHome.onSelect(view, (index) => selectHouse(HOUSES[index]!));
    this.areaList = view.list_tab.onRender(view, (tab, area: number) =>
      drawAreaTab(tab, area, area === this.area, hasReward(area)),
    );
    this.areaList.onSelect(view, (index) => this.selectArea(index));
    // With areas 1, 2 and 3 of which 2 is closed, the tabs hold 1 and 3, and 1 becomes the current
    // area. The array is set once here; `render` refreshes its cells without building it anew.
    this.areaList.array = getHouseAreaIdArr(homeData().houseId).filter((area) => homeData().isAreaOpen(area));
    this.area = this.areaList.array[0] ?? 0;
    this.furnitureList = view.list_furn.onRender(view, renderFurnitureItem);
    this.furnitureList.onSelect(view, (index) => this.selectFurniture(index));
    this.unlockBox = new UnlockBox(view.boxFurnitureTicket, this.furnitureList, '_go_to_FurnitureSet_view2');
    this.score = new ScoreStrip(view);
    view.btn_switch01.onClick(view, () => this.selectArea(this.areaIndex - 1));
    view.btn_switch02.onClick(view, () => this.selectArea(this.areaIndex + 1));
  }

  /**
   * A position among the open areas, not an area id. It is -1 when there is no area.
   */
  private get areaIndex(): number {
    return this.areaList.array.indexOf(this.area);
  }

  render(): void {
    const { view, area, areaIndex } = this;
    // At the first of three tabs only the second button shows. With no tabs the index is -1 and
    // the last position is -1 too, so both stay hidden.
    view.btn_switch01.visible = areaIndex > 0;
    view.btn_switch02.visible = areaIndex < this.areaList.array.length - 1;
    view.prgressNew.visible = area > 0;
    view.listHome.refresh();
    this.areaList.refresh();
    // The unlock box belongs to an index in the list of looks, which is about to be replaced.
    this.unlockBox.hide();
    if (!area) return;
    this.score.updateFurnitureScoreProgress(area);
    // An area has several colour positions, and the looks of each are joined into one flat list.
    this.furnitureList.array = colorPositionsOf(area).flatMap(getFurnishingSelectListItemInfoArr);
  }

  /**
   * An index outside the tabs keeps the current area, so the arrow buttons need no bounds check of
   * their own.
   */
  private selectArea(index: number): void {
    this.area = this.areaList.array[index] ?? this.area;
    this.render();
    // Scrolling to the tab before the chosen one keeps a neighbour in sight on that side; for the
    // first tab the target stays 0.
    this.areaList.scrollTo(Math.max(0, index - 1), 150);
    this.furnitureList.scrollTo(0);
  }

  private selectFurniture(index: number): void {
    const { isLock, isBuilded } = this.furnitureList.array[index]!;
    // Buying is offered only for a look that is locked while its furniture is already built. Any
    // other choice closes a box left open by the previous one.
    if (isLock && isBuilded) this.unlockBox.show(index);
    else this.unlockBox.hide();
  }
}

function renderFurnitureItem(cell: LookCell, option: LookOption): void {
  drawLookCell(cell, option);
  if (!option.isLock) fillCard(cell);
}

/** Another house is another scene, in which the diary opens again. */
function selectHouse(house: number): void {
  // The notification is sent from the callback of the house change, so the diary is not requested
  // for the house being left.
  if (isHouseOpen(house)) changeViewHouse(house, () => notify('SHOW_FURNITURE_SCORE_VIEW'));
  else tip(HOUSE_LOCKED);
}
