/*
 * Shortcuts for tests to the live nodes of the home. Each is looked up anew at the call, so it
 * needs a running home scene.
 */
import { getRunningScene } from '#core/scene/currentScene';
import type { Node } from '#engine';
import { getMediator } from '#scene/VexaMediator';
import type { HomeMapView } from '../map/HomeMapView';
import type { HomeScene } from '../scene/HomeScene';
import type { Overlay } from './Boxes';
import type { HomeUserBtnUIViewMediator } from './HomeUserBtnUIViewMediator';
import type { TaskCell } from './tasks/taskCell';
import type { TaskListRow } from './tasks/taskRows';

/** The building overlay of the running home, for tests and the tour. */
export const overlay = (): Overlay =>
  getMediator<HomeUserBtnUIViewMediator>('HomeUserBtnUIViewMediator')!.view;

export const taskRows = (): readonly TaskListRow[] => overlay().taskList.array as TaskListRow[];

/**
 * Counts from the top of the list, repairs included. The cell must already be drawn, or the lookup
 * throws.
 */
export const taskButton = (index = 0): Node =>
  overlay().taskList.getCell<TaskCell>(index)!.getChildByName('btnDoTask');

export const colorCell = (index: number): Node => overlay().furnishingList.getCell(index)!;

export const homeMap = (): HomeMapView => (getRunningScene() as HomeScene).homeMap!;
