/*
 * Brings a game to each state of the bakery that the tour stops at, and leaves it there. `enter`
 * opens the bakery with a prepared bag, and `draw` goes on from there to a finished drawing that
 * is not yet baked. Each stop starts a game of its own, so none depends on the one before.
 */
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { tap } from '#engine/input/testing';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { DonutCollectionView } from './DonutCollectionView';
import type { DonutDrawingView } from './DonutDrawingView';
import { DonutRewardView } from './DonutRewardView';
import type { DonutScene } from './DonutScene';
import { drawRing } from './testing';

/**
 * Eight of the 18 kinds, with different amounts, so that the collection shows both owned and
 * missing donuts.
 */
const OWNED = { 30001: 3, 30003: 1, 30004: 2, 30006: 1, 30011: 1, 30014: 1, 30016: 1, 30018: 1 };

/** Enters the bakery by the board's button. */
async function enter(
  owned: Record<number, number> = OWNED,
  inspiration = 60,
): Promise<{ game: TourGame; scene: DonutScene }> {
  // `total` is the number of kinds, 8 for `OWNED`, not its 11 pieces. 30003 is taken out of play,
  // so that a page with this bag has both states to show.
  const donuts = { day: 0, today: 0, total: Object.keys(owned).length, unpicked: [30003] };
  const game = await tourGame({ star: 60, inspiration, bag: owned, donuts }, { board: 'classic' });
  notify('INIT_DONUT_INFO');
  await game.until(() => getRunningScene()?.sceneType === SceneEnum.DONUT_SCENE);
  const scene = getRunningScene() as DonutScene;
  // Set after the making page, so from here on both pages exist.
  await game.until(() => scene.donutDrawing !== null);
  await game.advance(3000);
  return { game, scene };
}

async function draw(owned?: Record<number, number>): Promise<{ game: TourGame; page: DonutDrawingView }> {
  // Without an argument `owned` is undefined, and `enter` falls back to `OWNED`. An empty object
  // is passed on as it is and gives an empty bag.
  const { game, scene } = await enter(owned);
  tap(scene.donutMaking!.btnMake);
  await game.advance(800);
  const page = scene.donutDrawing!;
  // Rings of radius 212 and 74 make the outline and the hole, and the third runs between them.
  drawRing(page, 212, 6);
  drawRing(page, 74);
  drawRing(page, 140, 34);
  await game.advance(100);
  return { game, page };
}

export default {
  'activity/donuts': async () => {
    await enter();
  },
  'activity/donuts/mine': async () => {
    const { game, scene } = await enter();
    tap(scene.donutMaking!.tabLeft);
    await game.advance(500);
  },
  'activity/donuts/draw': async () => {
    await draw();
  },
  'activity/donuts/glow': async () => {
    const { game, page } = await draw();
    tap(page.btnDoMake);
    // Short on purpose: this stop is for the moments after the tap, not for the finished donut.
    await game.advance(400);
  },
  'activity/donuts/new': async () => {
    // With an empty bag, whichever kind comes out is new.
    const { game, page } = await draw({});
    tap(page.btnDoMake);
    await game.until(() => page.boxResult.visible);
    // `boxResult` becomes visible when the entrance starts, so the animation gets time to play.
    await game.advance(1600);
  },
  'activity/donuts/again': async () => {
    // Owning all 18 kinds makes the result a known one, whatever chance brings.
    const all = Object.fromEntries(Array.from({ length: 18 }, (_, i) => [30001 + i, 1]));
    const { game, page } = await draw(all);
    tap(page.btnDoMake);
    await game.until(() => page.boxResult.visible);
    await game.advance(1600);
  },
  'activity/donuts/collection': async () => {
    const game = await tourGame({ star: 60 });
    notify('SHOW_DONUT_COLLECTION_VIEW');
    await game.opened(DonutCollectionView);
    await game.advance(800);
  },
  'activity/donuts/reward': async () => {
    const game = await tourGame({ star: 60 });
    notify('SHOW_DONUT_REWARD_VIEW', { type: 30017, amount: 1 });
    const page = await game.opened(DonutRewardView);
    // The page exists before it is visible, as it opens only when the donut's picture has been
    // loaded.
    await game.until(() => page.visible);
    await game.advance(1600);
  },
} satisfies TourStops;
