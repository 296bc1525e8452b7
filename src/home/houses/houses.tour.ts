/*
 * Lists named stops, each of which brings the game to one state of the house and mansion pages. A
 * stop builds a home at a chosen step, triggers the page by notification or request, and waits
 * until it is open or time has passed. The step decides what the page shows.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import type { TourStops } from '#tools/tour/stops';
import type { TourGame } from '#tools/tour/tourGame';
import { tourHome } from '#tools/tour/tourHome';
import { sendReqCurHouseProgress } from '../building/houses';
import { homeData } from '../data/homeData';
import { MansionTaskView } from '../mansion/MansionTaskView';
import { sendReqReadInvitation } from '../mansion/mansion';
import { homeMap } from '../overlay/testing';
import { ChangeHouseBox } from './ChangeHouseBox';
import { HouseProfitView } from './HouseProfitView';
import { HouseProgressView } from './HouseProgressView';
import { NewHouseView } from './NewHouseView';

/**
 * Handed to tourHome by every stop here, so that each home starts with the letter marked as seen.
 */
function letterRead({ player }: TourGame): void {
  player.home.seen.letter = true;
}

/**
 * Which face appears follows from nextStep, because the mediator chooses it from the home's state.
 * The extra 600 lets the entry animation run.
 */
async function newHouse(nextStep: number): Promise<TourGame> {
  const game = await tourHome(nextStep, {}, letterRead);
  notify('SHOW_NEW_HOUSE_VIEW');
  await game.opened(NewHouseView);
  await game.advance(600);
  return game;
}

/**
 * Centres the signpost in both cases; isOpen decides whether the list is tapped open as well.
 */
async function signpost(nextStep: number, isOpen: boolean): Promise<void> {
  const game = await tourHome(nextStep, {}, letterRead);
  const { camera, operateBtnLayer } = homeMap();
  const box = operateBtnLayer.children.find((child) => child instanceof ChangeHouseBox)!;
  camera.mapViewMoveToFast(camera.centredOn(box));
  if (isOpen) tap(box.btnGo);
  await game.advance(600);
}

export default {
  'houses/new': async () => {
    await newHouse(1060101);
  },
  'houses/new/bought': async () => {
    const game = await newHouse(2090101);
    // No purchase takes place, so the highest house is raised by hand; the success handler shows
    // the portrait of maxHouseId and would otherwise draw the old house.
    homeData().maxHouseId++;
    notify('UNLOCK_NEW_HOUSE_SUCCESS');
    await game.advance(900);
  },
  'houses/new/building': async () => {
    // The next house here is the fourth, the one that the mediator shows as a building site.
    await newHouse(3050101);
  },
  'houses/signpost': () => signpost(3020101, false),
  'houses/list': () => signpost(2030101, true),
  'houses/progress': async () => {
    const game = await tourHome(2050101, {}, letterRead);
    // This page opens by way of a request for the counts, while the profit page below needs only a
    // house id and is notified directly.
    sendReqCurHouseProgress(2);
    await game.opened(HouseProgressView);
  },
  'houses/profit': async () => {
    const game = await tourHome(2050101, {}, letterRead);
    notify('OPEN_FINISHED_HOUSE_PROFIT_VIEW', 1);
    await game.opened(HouseProfitView);
  },
  'houses/mansion/envelope': async () => {
    const game = await tourHome(3020101, {}, letterRead);
    notify('OPEN_MANSION_INVITATION', false);
    await game.advance(1200);
  },
  'houses/mansion/letter': async () => {
    const game = await tourHome(3020101, { star: 182 }, letterRead);
    sendReqReadInvitation();
    await game.advance(1800);
  },
  'houses/mansion/area': async () => {
    const game = await tourHome(4020101, {}, letterRead);
    notify('SHOW_CHOOSE_MANSION_AREA', { options: [403], passed: 1 });
    await game.opened(MansionTaskView);
  },
} satisfies TourStops;
