/*
 * Brings the game to the notable moments of the cat exchange, one per stop. The stops share two
 * helpers, one that has the cat waiting on the map and one that opens its page with a given number
 * of fish. From there a stop taps and lets a chosen time pass, so that the game stands still in
 * the middle of an animation or dialogue.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { tap } from '#engine/input/testing';
import { PetSceneView } from '#home/pets/story/PetSceneView';
import { lookAt, mapPet } from '#home/pets/testing';
import { skipDialogue } from '#hud/dialogue/testing';
import { PetID } from '#player/records/enums';
import { guideFlagsDone } from '#server/hud/guides/progress';
import type { PlayerState } from '#server/State';
import type { TourStops } from '#tools/tour/stops';
import type { TourGame } from '#tools/tour/tourGame';
import { tourHome } from '#tools/tour/tourHome';
import { ExchangeCatView } from './ExchangeCatView';

async function waitingCat(state: Partial<PlayerState> = {}): Promise<TourGame> {
  // One task of wheels and one of stars count as claimed already, so the page shows a list in
  // progress.
  const game = await tourHome(1030101, { star: 56, wheels: 340, cat_tasks: { 1: 1, 2: 1 }, ...state });
  game.player.offline_coin = 0;
  // The map is turned to the cat here, which is why the stops can tap it without `lookAt`.
  lookAt(mapPet(PetID.DEFAULT_CAT)!);
  await game.advance(300);
  return game;
}

/**
 * The amount of fish picks the state of the page: 4 leaves the tasks open, 10 is enough for the
 * cat.
 */
async function openExchange(fish: number): Promise<[TourGame, ExchangeCatView]> {
  const game = await waitingCat({ bag: { [T.FISH_ITEM]: fish } });
  tap(mapPet(PetID.DEFAULT_CAT)!);
  const view = await game.opened(ExchangeCatView);
  await game.advance(1000);
  return [game, view];
}

export default {
  'activity/exchange/map': () => waitingCat(),

  'activity/exchange': async () => {
    await openExchange(4);
  },

  'activity/exchange/claimed': async () => {
    const [game, view] = await openExchange(4);
    tap(view.boxReward1.getChildByName('imgReceivable'));
    await game.advance(700);
  },

  'activity/exchange/guide': async () => {
    const game = await waitingCat({ guide: { ...guideFlagsDone, guide_exchange_cat: 0 } });
    tap(mapPet(PetID.DEFAULT_CAT)!);
    await game.opened(ExchangeCatView);
    // Skips the first dialogue; the time after it lets the guide move on to its next step.
    await game.until(skipDialogue);
    await game.advance(2500);
  },

  'activity/exchange/welcome': async () => {
    const [game, view] = await openExchange(10);
    await game.advance(1500);
    tap(view.getCatBtn);
    // Waits for the scene that introduces the cat, so the exchange, its celebration and the
    // closing of the page are over.
    await game.opened(PetSceneView);
    await game.advance(300);
  },

  'activity/exchange/enough': async () => {
    const [game] = await openExchange(10);
    await game.advance(1500);
  },

  'activity/exchange/adopted': async () => {
    const [game, view] = await openExchange(10);
    await game.advance(1500);
    tap(view.getCatBtn);
    // Within the 1000 ms for which the mediator celebrates, so the page is still open.
    await game.advance(600);
  },
} satisfies TourStops;
