/*
 * Scripted stops that bring the building overlay into one state each, by starting a home at a
 * given step and driving it with notifications, taps and waits. Each stop builds its own game
 * through tourHome, so none relies on another having run. A tap looks up its button at that
 * moment, so the wait before it has to be long enough for the list or dialog to be there.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { openView } from '#scene/view/openView';
import { damageFurniture } from '#server/home/building/damage';
import { give } from '#server/player/inventory';
import type { TourStops } from '#tools/tour/stops';
import type { TourGame } from '#tools/tour/tourGame';
import { tourHome } from '#tools/tour/tourHome';
import { colorPositionsOf } from '../looks/options';
import { HomeFurnitureSetView } from '../setDialog/HomeFurnitureSetView';
import { colorCell, homeMap, overlay, taskButton } from './testing';

async function openTasks(game: TourGame): Promise<TourGame> {
  notify('TRY_OPEN_TASK_LIST');
  await game.advance(700);
  return game;
}

/**
 * Taps the first row `count` times and confirms the colour box in between if it opens. After the
 * last tap it waits `lastWait` and confirms nothing, so a stop can end partway through what that
 * tap set off.
 */
async function doRows(game: TourGame, count: number, lastWait: number): Promise<void> {
  for (let done = 1; done <= count; done++) {
    tap(taskButton());
    await game.advance(done === count ? lastWait : 2100);
    if (done === count || !overlay().furnishingBox.visible) continue;
    tap(overlay().btnSureColor);
    await game.advance(2100);
  }
}

async function pickLocked(nextStep: number, areaId: number): Promise<void> {
  const game = await tourHome(nextStep);
  give(game.server!, game.player, [{ type: T.FURNITURE_TICKET, amount: 2 }]);
  notify('REQ_SYNC_PROP', [T.FURNITURE_TICKET]);
  notify('FURNITURE_CLICKED', homeMap().furniture.itemAt(colorPositionsOf(areaId)[0]!)!);
  await game.advance(500);
  tap(colorCell(1));
  await game.advance(2500);
}

export default {
  'furnish/tasks': async () => {
    await openTasks(await tourHome(1010101));
  },

  /** A neighbour has damaged something, and the player can't afford the next step. */
  'furnish/tasks/short': async () => {
    const game = await tourHome(2020102, { coin: 10 });
    damageFurniture(game.server!, game.player, game.server!.state.player('neighbour9')!);
    await openTasks(game);
    // Repair rows come first in the list, so with one damaged piece index 0 is the repair and
    // index 1 the step.
    tap(taskButton(1));
    await game.advance(600);
  },

  'furnish/firstColor': async () => {
    const game = await openTasks(await tourHome(1010101));
    // With a count of 1 the only tap is also the last one, so doRows leaves the colour box open
    // and the loop ends on it.
    while (!overlay().furnishingBox.visible) await doRows(game, 1, 2100);
    tap(colorCell(1));
    await game.advance(1200);
  },

  'furnish/gift/box': async () => {
    await doRows(await openTasks(await tourHome(1010103)), 2, 1000);
  },

  'furnish/gift': async () => {
    await doRows(await openTasks(await tourHome(1010201)), 2, 1900);
  },

  'furnish/colors': () => pickLocked(1030101, 102),
  'furnish/colors/mansion': () => pickLocked(4020101, 401),

  'furnish/sets': async () => {
    const game = await tourHome(1050101, { star: 80 });
    notify('SHOW_FURNITURE_SET', { tabAreaId: 102 });
    await game.advance(500);
    tap(overlay().setFurnitureList.getCell(5)!);
    await game.advance(2500);
  },

  'furnish/setDialog': async () => {
    const game = await tourHome(1050101);
    openView(HomeFurnitureSetView);
    await game.opened(HomeFurnitureSetView);
  },
} satisfies TourStops;
