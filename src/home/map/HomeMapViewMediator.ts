import { notify } from '#core/GameFacade';
import type { NotificationHandlers } from '#core/Notifications';
import type { Point } from '#engine';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import { VexaMediator } from '#scene/VexaMediator';
import type { DonePos, PreviewOptions } from '../building/notifications';
import { homeData } from '../data/homeData';
import { houseOfArea } from '../data/rules';
import { homeParts } from '../homeParts';
import { getHouseAreaInfo, getHouseRes } from '../tables/houses';
import { getHomeTaskPosInfo, getHouseIdByPosPrefix, type TaskPosInfo } from '../tables/positions';
import { firstBuild, houseFirstAreaChoose, preloadFurniture } from './firstBuild';
import type { HomeMapView } from './HomeMapView';
import { hintsOf, lookOf, type TaskRow } from './looks';
import type { ChangeType } from './MapFurniture';
import { changeSelfPetPos } from './petSpots';

declare module '#core/Notifications' {
  interface Notifications {
    /** Marks where the listed steps will change something, and nowhere else. */
    SHOW_GREEN_POINT: readonly TaskRow[];
    HIDE_GREEN_POINT: void;
    /** Points a hand at the furniture with this position prefix; an empty one takes it away. */
    SHOW_FURNITURE_HAND: string;
    /** Moves the camera to the furniture with this position prefix, unless it is in sight. */
    LOOK_AT_FURNITURE: string;
    RESET_MAP_SCALE: number;
    /** Sweeps places that have become dirty again while the player was away. */
    DO_RET_REWARD_CLEAN: { pos_list: readonly string[] };
  }
}

/** Keeps furniture that is being worked on above the task list. */
const cameraCenterOffset = 40;
const GLOWS = {
  replace: { lightColor: '#ff2200', fadeAlpha: 0.1 },
  /** Furniture that isn't there yet is a ghost. */
  add: { lightColor: '#22ff00', fadeAlpha: 0.4, alpha: 0.45 },
};

/** Shows the home's data on the map, and moves the camera to whatever changes. */
export class HomeMapViewMediator extends VexaMediator<HomeMapView> {
  static override readonly NAME = 'HomeMapViewMediator';

  override readonly notifications: NotificationHandlers = {
    HOME_SCENE_LOAD_COMPLETE: () => this.sceneLoadedFinish(),
    RESET_MAP_SCALE: (scale) => this.view.camera.setMapScale(scale),
    DO_TASK_RET: ({ posList }) => this.showStep(posList),
    NEXT_TASK_RET: ({ goToNextArea }) => goToNextArea && this.houseNextArea(),
    // An area that was only being looked at is already the current one when it is chosen.
    CHOOSE_AREA_LOGIC: ({ clear_mask }) => this.houseNextArea(clear_mask),
    UPDATE_TASK_POS_COLOR: ({ posId, extData }) => this.restyle([{ pos_id: posId }], extData),
    UPDATE_TASK_POS_COLOR_NET: ({ posId }) => this.restyle([{ pos_id: posId }]),
    UPDATE_TASK_POS_SET_LOCAL: ({ posSetData }) => this.restyle(posSetData.set_info, posSetData.extData),
    UPDATE_TASK_POS_SET_NET: ({ posSetData }) => this.restyle(posSetData.set_info),
    REPAIR_POS_RET: ({ posId }) => this.repairFurniture(posId),
    UPDATE_HOME_POS_INFO: () => this.updatePosInfo(),
    DO_RET_REWARD_CLEAN: ({ pos_list }) => this.sweepAgain(pos_list),
    SHOW_GREEN_POINT: (rows) => this.showHints(hintsOf(rows)),
    HIDE_GREEN_POINT: () => this.showHints(new Map()),
    SHOW_FURNITURE_HAND: (prefix) => this.view.markers.furnitureShowHand(prefix),
    LOOK_AT_FURNITURE: (prefix) => this.bringIntoSight(this.view.furniture.itemAt(prefix)?.furnitureInfo),
  };

  override init(): void {
    const file = getHouseRes(homeData().houseId);
    changeSelfPetPos(homeData().houseId);
    this.view.on('EVENT_LOAD_MAP_COMPLETE', this, () => firstBuild(this.view));
    this.view.initMap(cur_sdk() === SDK_TYPE.SDK_FACEBOOK ? file.replace('.', '_high.') : file);
    preloadFurniture(this.view);
  }

  private showHints(hints: ReadonlyMap<string, TaskPosInfo>): void {
    const { markers } = this.view;
    // The task list may open while the player looks at another corner of the house.
    if (markers.points.size === 0) this.bringIntoSight(hints.values().next().value);
    markers.showGreenPoints(hints);
    this.showOutlineFurniture(hints);
  }

  /** Outlines what the listed steps will change: furniture to be replaced in red, and new furniture in green. */
  private showOutlineFurniture(hints: ReadonlyMap<string, TaskPosInfo>): void {
    const { outlines, furniture } = this.view;
    outlines.keepOnly(hints);
    for (const [prefix, row] of hints)
      outlines.createOrUpdateFurnitureOutline(
        prefix,
        row,
        furniture.itemAt(prefix) ? GLOWS.replace : GLOWS.add,
      );
  }

  private sceneLoadedFinish(): void {
    for (const populate of homeParts.onMap) populate(this.view);
    if (homeData().isOwnHouse) houseFirstAreaChoose();
  }

  private showStep(posList: readonly DonePos[]): void {
    const shown = posList.filter(({ posId }) => isShown(posId));
    this.cleanHouseFurnitures(shown.filter((pos) => pos.isCleaned).map((pos) => pos.posId));
    this.changeFurniture(
      shown.filter((pos) => !pos.isCleaned).map((pos) => pos.posId),
      'build',
    );
  }

  private cleanHouseFurnitures(prefixes: readonly string[]): void {
    const first = prefixes[0] && getHomeTaskPosInfo(prefixes[0]);
    if (!first) return;
    this.goTo(first, cameraCenterOffset, () => {
      for (const prefix of prefixes) {
        this.view.furniture.clearHousePosFurniture(prefix, () =>
          this.view.outlines.disableFurnitureOutline(prefix),
        );
        notify('PLAY_EFFECT', 'ui_sweep');
      }
    });
  }

  /** Shows the dirt that has come back, and sweeps it away. */
  private sweepAgain(prefixes: readonly string[]): void {
    const dirty = prefixes.filter(isShown);
    for (const prefix of dirty) {
      const row = getHomeTaskPosInfo(prefix);
      const look = row && { row, attached: [], needFix: false, needClean: true };
      if (look) this.view.furniture.createOrUpdateHousePosFurniture(prefix, look);
    }
    this.cleanHouseFurnitures(dirty);
  }

  private restyle(positions: readonly { pos_id: string }[], { doAni = true }: PreviewOptions = {}): void {
    const prefixes = positions.map(({ pos_id }) => pos_id).filter(isShown);
    if (doAni) this.changeFurniture(prefixes, 'restyle');
    else for (const prefix of prefixes) this.draw(prefix);
  }

  /** Goes to the first of the positions, and there draws all of them as the model then has them. */
  private changeFurniture(prefixes: readonly string[], change: ChangeType): void {
    const first = prefixes.map((prefix) => lookOf(homeData().posInfo.get(prefix))).find(Boolean);
    if (!first) return;
    this.goTo(first.row, cameraCenterOffset, () => {
      for (const prefix of prefixes) this.draw(prefix, change);
      notify('PLAY_EFFECT', 'ui_build');
    });
  }

  private draw(prefix: string, change?: ChangeType): void {
    const look = lookOf(homeData().posInfo.get(prefix));
    this.view.outlines.disableFurnitureOutline(prefix);
    if (look) this.view.furniture.createOrUpdateHousePosFurniture(prefix, look, change);
  }

  private repairFurniture(prefix: string): void {
    const { furniture } = this.view;
    const item = furniture.itemAt(prefix);
    if (!item) return;
    this.goTo(item.furnitureInfo, 0, () => {
      furniture.repairFurniture(prefix);
      notify('PLAY_EFFECT', 'ui_sweep');
    });
  }

  /** The server's records bring damage, and end any preview. */
  private updatePosInfo(): void {
    for (const [prefix, pos] of homeData().posInfo) {
      const item = this.view.furniture.itemAt(prefix);
      if (!item) continue;
      if (pos.needFix) item.damaged();
      if (lookOf(pos)?.row.posId !== item.furnitureInfo.posId) this.draw(prefix);
    }
  }

  private houseNextArea(clearMask = true): void {
    const { areaId, houseId } = homeData();
    if (houseOfArea(areaId) !== houseId) return;
    if (clearMask) this.view.markers.clearAreaMask(areaId);
    this.goTo(getHouseAreaInfo(areaId), 0);
  }

  private bringIntoSight(place: Point | undefined): void {
    const { camera } = this.view;
    if (place && !camera.isMoving && !camera.isInSight(place)) this.goTo(place, cameraCenterOffset);
  }

  private goTo({ x, y }: Point, offset: number, arrived?: () => void): void {
    const { camera } = this.view;
    camera.mapViewMoveToAni(camera.centredOn({ x, y: y + offset }), arrived);
  }
}

function isShown(prefix: string): boolean {
  return getHouseIdByPosPrefix(prefix) === homeData().houseId;
}
