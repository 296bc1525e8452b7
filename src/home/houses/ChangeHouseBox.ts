/*
 * Puts a signpost on the home's map that opens a list of the houses, and decides what a tap on one
 * of them does. `addChangeHouseBox` places it, and `start` connects the list, the gift icon and
 * the camera. Whether the list is open is kept only in the visibility of `boxTips`, which
 * `updateHouseList` reads, so that visibility has to change first.
 */
import { ALREADY_IN_HOUSE, HOUSE_LOCKED } from '#config/TextId';
import { tip } from '#config/tip';
import { notify } from '#core/GameFacade';
import { listen } from '#core/listen';
import { ANI_FRAME_INTERVAL, Timeline } from '#engine';
import { GameLogger } from '#log/GameLogger';
import * as ui from '#ui/pages';
import { changeViewHouse, sendReqCurHouseProgress } from '../building/houses';
import { homeData } from '../data/homeData';
import type { HomeMapView } from '../map/HomeMapView';
import { drawHouseCell, wiggle } from './houseCell';
import { HOUSES, isHouseOpen } from './houseLooks';

/** Where the signpost stands on each house's map, clear of all furniture, and which way it points. */
const PLACES: Readonly<Record<number, readonly [x: number, y: number, scaleX: number]>> = {
  1: [1760, 2020, -1],
  2: [2300, 2230, 1],
  3: [745, 2600, -1],
  4: [965, 2090, -1],
};

/** Puts the signpost on the map of a home with more than one house. */
export function addChangeHouseBox(map: HomeMapView): void {
  const { maxHouseId, houseId } = homeData();
  const place = PLACES[houseId];
  // Comes before the check of the place, so a home with a single house is skipped silently and not
  // logged as a failure.
  if (maxHouseId <= 1) return;
  if (!place) return GameLogger.LogError('create changeHouseBox fail');
  const [x, y, scaleX] = place;
  map.operateBtnLayer.addChild(new ChangeHouseBox()).pos(x, y).start(map, scaleX);
}

/** The list of a home's houses. The owner gets to each house's profit from it, and a visitor to the house itself. */
export class ChangeHouseBox extends ui.game.home.UpgradeUI {
  start({ camera }: HomeMapView, scaleX: number): void {
    const { btnGo, homeImgGift } = this;
    btnGo.scaleX = scaleX;
    // Sways back and forth for as long as the signpost exists. The sideways step is multiplied by
    // `scaleX`, so it follows the way the arrow points.
    new Timeline(this)
      .append(btnGo, { x: 7 * scaleX, y: 6 }, 20 * ANI_FRAME_INTERVAL)
      .play(0, true, 'alternate');
    wiggle(homeImgGift);
    const open = () => {
      this.showChooseHouse();
      camera.mapViewMoveToAni(camera.centredOn(this));
    };
    for (const opener of [btnGo, homeImgGift]) opener.onClick(this, open, { strict: true });
    // Keeps a press on the open list or its background from reaching the map below.
    for (const cover of [this.bg, this.boxTips]) cover.on('press', this, (touch) => touch.stopPropagation());
    this.bg.onClick(this, this.hideChooseHouse);
    // The rows are the house ids themselves, while `onSelect` reports an index, which is why it
    // goes through `HOUSES` again.
    this.listHome.onRender(this, (cell, houseId: number) =>
      drawHouseCell(cell, houseId, homeData().hasProfit(houseId)),
    ).array = HOUSES;
    this.listHome.onSelect(this, (index) => this.onHouseClick(HOUSES[index]!));
    listen(this, { QUERY_DAY_FINISHED_HOUSE_PROFIT_REWARD: () => this.updateHouseList() });
  }

  private showChooseHouse(): void {
    this.bg.visible = this.boxTips.visible = true;
    this.updateHouseList();
    this.showList.play();
    notify('PLAY_EFFECT', 'ui_page_click');
  }

  private hideChooseHouse(): void {
    this.bg.visible = this.boxTips.visible = false;
    this.updateHouseList();
  }

  private updateHouseList(): void {
    // The gift shows only while the list is closed and at least one house has profit waiting.
    this.homeImgGift.visible = !this.boxTips.visible && HOUSES.some((id) => homeData().hasProfit(id));
    this.listHome.refresh();
  }

  /**
   * The lock is checked first, for owners and visitors alike. For an owner whose highest house is
   * 3, house 2 opens its profit page, and house 3 does so only if it has profit. Otherwise house 3
   * asks for its current progress. A visitor changes the house in view, or gets a tip if already
   * there.
   */
  private onHouseClick(houseId: number): void {
    const home = homeData();
    if (!isHouseOpen(houseId)) tip(HOUSE_LOCKED);
    else if (!home.isOwnHouse) {
      if (houseId === home.houseId) tip(ALREADY_IN_HOUSE, '__already_in_house');
      else changeViewHouse(houseId);
    } else if (houseId < home.maxHouseId || home.hasProfit(houseId))
      notify('OPEN_FINISHED_HOUSE_PROFIT_VIEW', houseId);
    else sendReqCurHouseProgress(houseId);
  }
}
