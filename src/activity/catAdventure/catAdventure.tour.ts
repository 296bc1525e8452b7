/*
 * Puts the cat's flight into fixed states, each under its own path, for a tour through the page.
 * Every stop goes through `enter`, which prepares the player's data, asks for the page by
 * notification, waits until it has opened and lets 1800 more pass. Two stops then tap something
 * and wait again for what follows.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { sdkPlatform } from '#platform/sdkPlatform';
import { findView } from '#scene/view/openView';
import type { PlayerState } from '#server/State';
import type { TourStops } from '#tools/tour/stops';
import { type TourGame, tourGame } from '#tools/tour/tourGame';
import { CatAdventureStopView } from './CatAdventureStopView';
import { CatAdventureView } from './CatAdventureView';
import { AdventureState } from './enums';

const rewards = [
  { type: T.COIN, amount: 3420 },
  { type: T.DOG_FOOD, amount: 24 },
];

async function enter(
  flight: Partial<PlayerState['cat_flight']>,
  state: Partial<PlayerState> = {},
): Promise<TourGame> {
  // The spread comes last, so a stop's own `bag` or `guide` replaces the whole entry and isn't
  // merged into it.
  const game = await tourGame({ star: 220, bag: { [T.DRAGON_FLY]: 5, [T.DART]: 2 }, ...state });
  Object.assign(game.player.cat_flight, { rewards }, flight);
  Object.assign(game.player.cat_energy, { spent: 18 });
  notify('SHOW_LITTLE_ACTIVITY_VIEW', 'cat_adventure');
  await game.opened(CatAdventureView);
  await game.advance(1800);
  return game;
}

export default {
  'activity/cat': async () => {
    await enter({ level: 0 });
  },
  'activity/cat/guide': async () => {
    // The empty record holds no guide flags, so nothing marks the first guide as done.
    await enter({ level: 0 }, { guide: {} });
  },
  'activity/cat/balloons': async () => {
    await enter({ level: 7 });
  },
  'activity/cat/picked': async () => {
    const game = await enter({ level: 15 });
    tap(findView(CatAdventureView)!.mainBallonBox.children[1]!);
    await game.advance(900);
  },
  'activity/cat/eagle': async () => {
    await enter({ level: 22, state: AdventureState.FAIL, revives: 1 });
  },
  'activity/cat/noAd': async () => {
    const game = await enter({ level: 22, state: AdventureState.FAIL, revives: 1 });
    // Answers the ad request at once through its third callback, so the stop shows what follows a
    // skipped ad.
    sdkPlatform()!.reqWatchAd = (_, __, skipped) => skipped?.();
    tap(findView(CatAdventureStopView)!.btnReviveAd);
    await game.advance(500);
  },
  'activity/cat/top': async () => {
    await enter({ level: 30 });
  },
} satisfies TourStops;
