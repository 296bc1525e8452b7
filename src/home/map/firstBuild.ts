import { notify } from '#core/GameFacade';
import { clock, type Point, requestTexture } from '#engine';
import { RES_LOAD_PRIORITY, ResManager } from '#res/ResManager';
import { homeData } from '../data/homeData';
import { isMansion } from '../data/PlayerHomeData';
import { areaOfPos, areaOfTask, houseOfArea } from '../data/rules';
import { getHouseAreaIdArr, getHouseAreaInfo, getHouseFirstArea } from '../tables/houses';
import { getHomeTaskPosInfo, getHouseIdByPosPrefix } from '../tables/positions';
import type { HomeMapView } from './HomeMapView';
import { lookOf } from './looks';
import type { FurnitureLook } from './MapFurniture';
import { furnitureOptions } from './mapImages';

/** Where a visitor's camera starts, by house. */
const VISITOR_START: Readonly<Record<number, Point>> = {
  1: { x: 828, y: 1740 },
  2: { x: 1900, y: 2281 },
  3: { x: 312, y: 2294 },
};
/** The furniture of other open areas appears after this pause, plus a little for each map unit of its distance. */
const [LATER_MS, MS_PER_UNIT] = [800, 2];

/** Loads the furniture along with the map, so that it is there when it is due. That of the current area comes first. */
export function preloadFurniture(view: HomeMapView): void {
  const areaId = startArea();
  const { house_map, furniture } = RES_LOAD_PRIORITY;
  for (const [prefix, { row }] of shownLooks()) {
    const options = furnitureOptions(areaOfPos(prefix) === areaId ? house_map : furniture);
    requestTexture(ResManager.getResDir(row.res), view, () => {}, options);
  }
}

/**
 * Furnishes a map that has just loaded: the current area at once, and the rest from near to far. Closed areas never look
 * tidy: their rubble is there from the start.
 */
export function firstBuild(view: HomeMapView): void {
  const areaId = startArea();
  const start = visitorStart() ?? getHouseAreaInfo(areaId);
  view.camera.mapViewMoveToFast(view.camera.centredOn(start));
  maskClosedAreas(view);

  for (const [prefix, look] of shownLooks()) {
    const area = areaOfPos(prefix);
    if (area === areaId || !homeData().isAreaOpen(area))
      view.furniture.createOrUpdateHousePosFurniture(prefix, look);
    else clock.once(LATER_MS + MS_PER_UNIT * distance(look.row, start), view, () => drawLate(view, prefix));
  }
}

/** Starts the choice of the first area, for a player who stands in a house or mansion that they have just opened. */
export function houseFirstAreaChoose(): void {
  const { asksForFirstArea, houseId, newestMansion } = homeData();
  if (!asksForFirstArea) return;
  if (isMansion(houseId)) notify('QUERY_MANSION_AREA', newestMansion!.mansion_id);
  else notify('TRIGGER_DIALOG', { mainId: '70001', endNotification: 'REQ_QUERY_AREA' });
}

function startArea(): number {
  const { areaId, shownTaskId, houseId } = homeData();
  const current = [areaId, areaOfTask(shownTaskId)].find((id) => houseOfArea(id) === houseId);
  return current ?? getHouseFirstArea(houseId);
}

/** What the house's positions show, by prefix. */
function shownLooks(): [string, FurnitureLook][] {
  const { posInfo, houseId } = homeData();
  return [...posInfo].flatMap(([prefix, pos]) => {
    const look = getHouseIdByPosPrefix(prefix) === houseId && lookOf(pos);
    return look ? [[prefix, look]] : [];
  });
}

/** The house's usual view for a visitor, unless that would show a locked area. */
function visitorStart(): Point | undefined {
  const home = homeData();
  const start = VISITOR_START[home.houseId];
  if (home.isOwnHouse || !start) return undefined;
  const away = (areaId: number) => distance(getHouseAreaInfo(areaId), start);
  const nearest = getHouseAreaIdArr(home.houseId).reduce((best, id) => (away(id) < away(best) ? id : best));
  return home.isAreaOpen(nearest) ? start : undefined;
}

function distance(a: Point, b: Point): number {
  return Math.hypot(a.x - b.x, a.y - b.y);
}

/** The position may have changed, or been drawn, since the first build. */
function drawLate({ furniture }: HomeMapView, prefix: string): void {
  const look = lookOf(homeData().posInfo.get(prefix));
  if (look && !furniture.itemAt(prefix)) furniture.createOrUpdateHousePosFurniture(prefix, look);
}

function maskClosedAreas({ markers }: HomeMapView): void {
  const home = homeData();
  for (const areaId of getHouseAreaIdArr(home.houseId)) {
    const { maskPos } = getHouseAreaInfo(areaId);
    const row = maskPos && !home.isAreaOpen(areaId) && getHomeTaskPosInfo(maskPos);
    if (row) markers.createAreaMask(areaId, row);
  }
}
