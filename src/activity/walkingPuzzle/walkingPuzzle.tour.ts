/*
 * Defines the tour's stops for the walk, each a state in which the game is left standing. `enter`
 * prepares the player on the server and opens the page, and a stop then plays on from there. Since
 * the time spent here is awaited, a stop is ready only when its last `advance` has finished.
 */
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { useTestPayment } from '#market/testPayment/testPayment';
import { sdkPlatform } from '#platform/sdkPlatform';
import { findView } from '#scene/view/openView';
import type { TourStops } from '#tools/tour/stops';
import type { TourGame } from '#tools/tour/tourGame';
import { tourHome } from '#tools/tour/tourHome';
import { dragAlong, toCells } from './testing';
import { WalkingDogAwardView } from './WalkingDogAwardView';
import { WalkingDogGiftView } from './WalkingDogGiftView';
import { WalkingDogView } from './WalkingDogView';

/** A player after some walks, on the next. */
async function enter(walks: number, earlier = 0): Promise<{ game: TourGame; view: WalkingDogView }> {
  const game = await tourHome(1020401, { star: 60, coin: 5000 });
  // Set before the walks below, so that they come on top of it. With 0 earlier and no walks the
  // player is a beginner.
  game.player.walking_dog.total = earlier;
  for (let i = 0; i < walks; i++) {
    game.ask('walkingdog/question', {});
    // The solution has to be read after the question, which brings a new puzzle once the last one
    // is solved.
    game.ask('walkingdog/commit', { path: toCells(game.player.walking_dog.solution) });
  }
  notify('REQ_QUESTION');
  const view = await game.opened(WalkingDogView);
  await game.advance(1000);
  return { game, view };
}

export default {
  'activity/walk': async () => {
    await enter(7, 40);
  },
  'activity/walk/half': async () => {
    const { game, view } = await enter(12, 70);
    dragAlong(view, game.player.walking_dog.solution.slice(0, 20));
    await game.advance(500);
  },
  'activity/walk/first': async () => {
    await enter(0);
  },
  'activity/walk/done': async () => {
    const { game, view } = await enter(11, 40);
    dragAlong(view, game.player.walking_dog.solution);
    await game.opened(WalkingDogAwardView);
    await game.advance(1500);
  },
  'activity/walk/offer': async () => {
    // Seven walks are done, so the one dragged here is the eighth, which brings the offer.
    const { game, view } = await enter(7, 40);
    useTestPayment(sdkPlatform()!);
    dragAlong(view, game.player.walking_dog.solution);
    tap((await game.opened(WalkingDogAwardView)).btnNextQuestion);
    await game.advance(2500);
  },
  'activity/walk/gift': async () => {
    const { game, view } = await enter(10, 40);
    // Ten walks have earned the second marker's gift.
    tap(view.commitProgress.giftItemList[1]!);
    await game.opened(WalkingDogGiftView);
    await game.advance(1000);
  },
  'activity/walk/ranks': async () => {
    const { game } = await enter(6, 40);
    tap(findView(WalkingDogView)!.btnRank);
    await game.advance(1500);
  },
} satisfies TourStops;
