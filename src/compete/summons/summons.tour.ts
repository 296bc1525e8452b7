/*
 * Brings the summon page into the states at which the tour stops. Each entry of the exported table
 * sets up a yard, taps its way to a moment and ends when game time has reached it. `open` leads to
 * the page, and `summon`, `summonIntoFullYard` and `evolve` add one action to it, so several stops
 * differ just in how long they wait afterwards.
 */
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { tap } from '#engine/input/testing';
import { answerBox } from '#testing/answerBox';
import type { TourStops } from '#tools/tour/stops';
import type { TourGame } from '#tools/tour/tourGame';
import { tourYard, yardHub } from '#tools/tour/tourYard';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { DogArrivalView } from './arrival/DogArrivalView';
import { SummonDogView } from './SummonDogView';

/**
 * Four SS bones are fewer than `SUMMON_BONES`, while the other three kinds suffice for a summon.
 */
const BONES = {
  [T.WHITE_BONE_SS]: 4,
  [T.YELLOW_BONE_SSS]: 12,
  [T.COLOR_BONE_SSSS]: 17,
  [T.GOLD_BONE_SSSSS]: 26,
};
const CHAMPIONS = [
  { type: '1005', evaluate: 9, level: 45 },
  { type: '1002', evaluate: 9, level: 12 },
  { type: '1003', evaluate: 8, level: 30 },
];

async function open(
  dogs: Parameters<typeof tourYard>[0] = [{ type: '1001', evaluate: 6 }],
  bag: Record<number, number> = BONES,
) {
  const game = await tourYard(dogs, { star: 170, bag });
  await game.advance(1000);
  tap(yardHub().boxChallengesVirovu);
  const view = await game.opened(SummonDogView);
  await game.advance(800);
  return { game, view };
}

/**
 * Returns right after the tap, so that the waits of its callers count from there.
 */
async function summon(): Promise<{ game: TourGame; view: SummonDogView }> {
  const opened = await open();
  tap(opened.view.btnReward);
  return opened;
}

/** Summons a dog although none of the kinds has a free place. */
async function summonIntoFullYard(): Promise<TourGame> {
  const kinds = ['1001', '1002', '1003', '1004'];
  const { game, view } = await open(
    kinds.flatMap((type) => Array.from({ length: 5 }, () => ({ type, evaluate: 6 }))),
  );
  tap(view.btnReward);
  // Ends with the question about letting a dog go still unanswered: `summons/full` stops at it,
  // and `summons/sold` confirms it.
  await game.advance(800);
  return game;
}

export default {
  'summons/gold': () => open(),
  'summons/white': async () => {
    const { game, view } = await open();
    view.turnTab(-1);
    // From one tap to the next pass 700 + 300 = 1000, and the last tap is followed by 700 before
    // the stop.
    for (let bone = 0; bone < 3; bone++) {
      await game.advance(300);
      tap(view.btnReward);
      await game.advance(700);
    }
  },
  'summons/throw': async () => (await summon()).game.advance(900),
  'summons/charge': async () => (await summon()).game.advance(2300),
  'summons/shadow': async () => {
    const { game } = await summon();
    // The wait that follows counts from the opening of `DogArrivalView` and not from the tap, so
    // the stop keeps its moment even if the way there takes longer.
    await game.opened(DogArrivalView);
    await game.advance(500);
  },
  'summons/arrival': async () => {
    const { game } = await summon();
    await game.opened(DogArrivalView);
    await game.advance(1700);
  },
  'summons/card': async () => {
    const { game } = await summon();
    await game.opened(DogArrivalView);
    await game.advance(4000);
    await game.opened(CommonGetAwardView);
    await game.advance(1500);
  },

  'summons/evolution': () => open(CHAMPIONS),
  'summons/full': async () => {
    await summonIntoFullYard();
  },
  'summons/sold': async () => {
    const game = await summonIntoFullYard();
    answerBox('btnConfirm');
    await game.opened(CommonGetAwardView);
    await game.advance(1200);
  },
  'summons/choice': async () => {
    const { game, view } = await open(CHAMPIONS);
    tap(view.imgAdd);
    await game.advance(500);
  },
  'summons/evolving': async () => {
    const { game } = await evolve();
    await game.advance(1900);
  },
  'summons/evolved': async () => {
    const { game } = await evolve();
    await game.advance(4100);
  },
} satisfies TourStops;

/**
 * Chooses the first dog in the list and returns right after the tap on `btnAdvance`; the 1900 and
 * 4100 of the two stops count from that tap.
 */
async function evolve() {
  const opened = await open(CHAMPIONS);
  const { game, view } = opened;
  tap(view.imgAdd);
  await game.advance(500);
  tap(view.dogSelectionList.getCell(0)!);
  await game.advance(500);
  tap(view.btnAdvance);
  return opened;
}
