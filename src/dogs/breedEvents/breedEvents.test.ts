/*
 * Tests the breed events, first the calculation of a chance alone and then the pages in a
 * simulated game with its server. Each of the later tests puts a new yard into `game`, which the
 * helpers share. The usual order is `drawGrade` to fix the server's next draw, `press` on the
 * breed button, and `finishTry` to get past the new dog's card.
 */
import { expect, test } from 'vitest';
import type { Node } from '#engine';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { HOUR } from '#server/time/days';
import type { TestGame } from '#testing/testGame';
import { isPuppyCardOpen, testYard, yardHub } from '#testing/testYard';
import { closeDogCards } from '../cards/openCards';
import { PetFinalBreedTipsView } from './final/PetFinalBreedTipsView';
import { PetFinalBreedView } from './final/PetFinalBreedView';
import { reqQuerySuperBreedInfo } from './requests';
import { calcChildrenProbability, type ReadTable } from './rules';
import { PetSuperBreedView } from './super/PetSuperBreedView';
import type { RunningEvent } from './wire';

let game: TestGame;

/**
 * The wait of 1200 ms outlasts the roll of the chances, which takes 1000 ms, and the click
 * throttle of 200 ms.
 */
function press(node: Node): void {
  tap(node);
  game.advance(1200);
}

/**
 * Reads the labels as they stand, so a call during the roll would give values in between.
 */
const shownOdds = ({ dogList }: PetSuperBreedView | PetFinalBreedView) =>
  dogList.array.map(
    (_, i) => (dogList.getCell(i)!.getChildByName('chuznhongdu') as Node & { text: string }).text,
  );

/** Makes the server draw this grade, and returns the odds by which it draws. */
function drawGrade(grade: number): string[] {
  const { random } = game.server!;
  const weighted = random.weighted.bind(random);
  const odds: string[] = [];
  // Draws that do not offer the grade pass through to the real method. The first that does offer
  // it records its odds and restores the real method, so one call fixes one draw.
  random.weighted = (options, weight) => {
    const drawn = options.find((option) => (option as { evaluate?: number }).evaluate === grade);
    if (!drawn) return weighted(options, weight);
    odds.push(...options.map((option) => `${(weight(option) * 100).toFixed(1)}%`));
    random.weighted = weighted;
    return drawn;
  };
  // Still empty here: the array fills when the server draws, so look at it only after the try.
  return odds;
}

/**
 * The 2000 ms after the card closes cover the release of the button and the roll to the new odds.
 */
function finishTry(): void {
  game.until(isPuppyCardOpen);
  closeDogCards();
  game.advance(2000);
}

async function openSuper(dogfood_cnt = 1000): Promise<PetSuperBreedView> {
  game = await testYard(
    [7, 6].map((evaluate) => ({ type: '1002', evaluate })),
    { star: 160, dogfood_cnt },
  );
  game.until(() => yardHub().boxSupperBreed.visible);
  // The event's state has arrived by now, but loading it must not open the page by itself.
  expect([findView(PetSuperBreedView), yardHub().boxFinalBreed.visible]).toEqual([null, false]);
  press(yardHub().boxSupperBreed);
  return findView(PetSuperBreedView)!;
}

test.each([
  [1, 0.123],
  [2, 0.124],
  [3, 0],
])('at level %i, the lower parent’s chance of 12.34 percent counts as %f', (level, probability) => {
  // 2468 and 5000 are shares of 10,000, so the chance is 0.2468 × 0.5 = 0.1234. The expected
  // values keep three decimals of it, 0.123 at level 1 and 0.124 at level 2. Level 3 has no
  // `iTotalPr` row and gives 0.
  const read = (name: string): unknown =>
    name.endsWith('show') ? { 7: { iPrScaleS2: 2468 } } : { 1: { iTotalPr: 5000 }, 2: { iTotalPr: 5000 } };
  // One type is a number and the other a string, and the result must still name the kind as the
  // number 1001.
  const parent_info = [
    { type: 1001, evaluate: 9 },
    { type: '1001', evaluate: 7 },
  ];
  const event = { cur_type: 0, cur_level: level, cur_breed_info: { parent_info } } as unknown as RunningEvent;
  expect(calcChildrenProbability(read as ReadTable, event)[0]).toEqual({
    evaluate: 6,
    probability,
    dogType: 1001,
  });
});

test('tries are drawn by the odds that the page shows, which rise until the target ends the event', async () => {
  const view = await openSuper();
  const first = shownOdds(view);
  const drawnBy = drawGrade(5);
  press(view.returnBtn);
  // This tap and the next fall within the running try. Neither may count: the page stays, and
  // there are three dogs afterwards, not four.
  tap(view.returnBtn);
  tap(view.btnClose);
  finishTry();
  // The server draws from one option more than the page lists, and it takes the rest: 100 − 12.8 −
  // 6.0 − 1.0 = 80.2 percent.
  expect(drawnBy).toEqual([...first, '80.2%']);
  expect([first, view.num.text, game.player.dogs.length]).toEqual([['12.8%', '6.0%', '1.0%'], '800/200', 3]);

  const second = shownOdds(view);
  // Grade 7 is the target here, so this draw ends the event, while the 5 before it only raised the
  // level.
  const drawnNextBy = drawGrade(7);
  press(view.returnBtn);
  finishTry();
  expect([second[0], drawnNextBy.slice(0, 3)]).toEqual(['19.2%', second]);
  expect([view.destroyed, yardHub().boxSupperBreed.visible]).toEqual([true, false]);
  expect(game.ask('breed_pet_super/try_super_breed', {})).toMatchObject({ ret_code: 2 });

  game.skip(24 * HOUR);
  expect(game.ask('breed_pet_super/query_super_breed_info', { query_type: 0 })).toMatchObject({
    cur_level: 1,
    cur_breed_info: { target_evaluate: 8 },
  });
});

test('the page shows the odds of the next try even if the query after a try fails', async () => {
  const view = await openSuper();
  // With the query refused, the 19.2 percent of level 2 can only come from the page's own update
  // in `goOn`.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'query_super_breed_info' ? { kind: 'refuse' } : undefined;
  drawGrade(5);
  press(view.returnBtn);
  finishTry();
  expect([shownOdds(view)[0], view.panel.isMating]).toEqual(['19.2%', false]);
});

test('a refused try gives the button back, and one for an event that is over closes the page', async () => {
  const view = await openSuper();
  // One less than the price of 200, set on the server alone. The page still counts the old stock,
  // so it sends the try and the server refuses it.
  game.player.dogfood_cnt = 199;
  press(view.returnBtn);
  expect([view.destroyed, game.player.dogs.length]).toEqual([false, 2]);
  // Moves the start back by the event's six hours, so it is over. That this press reaches the
  // server also shows that the refusal released the button.
  game.player.breed_events[0]!.t_cur_trigger -= 6 * 3600;
  press(view.returnBtn);
  expect(view.destroyed).toBe(true);
});

test('the page closes at the deadline', async () => {
  const view = await openSuper();
  // Leaves 10 seconds of the six hours. The query then brings the new deadline to the open page
  // without a tap.
  game.player.breed_events[0]!.t_cur_trigger -= 6 * 3600 - 10;
  reqQuerySuperBreedInfo(false, false);
  game.advance(1000);
  expect(view.time.text).toMatch(/^00:00:0\d$/);
  game.advance(10_000);
  expect([view.destroyed, yardHub().boxSupperBreed.visible]).toEqual([true, false]);
});

test('three champions open the final breed, whose target can be switched until the first try', async () => {
  game = await testYard(
    ['1001', '1002', '1003'].map((type) => ({ type, evaluate: 9 })),
    { dogfood_cnt: 1000 },
  );
  // Longer than the 500 ms after which the yard checks whether to announce the final breed.
  game.advance(1000);
  press(findView(PetFinalBreedTipsView)!.btnDone);
  expect(yardHub().boxSupperBreed.visible).toBe(false);
  press(yardHub().boxFinalBreed);
  const view = findView(PetFinalBreedView)!;
  // The target's grade is the first number in the path of its emblem.
  const offer = () => [view.iconLevel.skin.match(/\d+/)![0], view.num.text];
  expect(offer()).toEqual(['8', '1000/560']);
  press(view.btnChange);
  expect(offer()).toEqual(['7', '1000/400']);

  // A 6 misses the target of 7, so the event goes on. The food falls from 1000 to 600, and the
  // target can no longer change.
  drawGrade(6);
  press(view.returnBtn);
  finishTry();
  press(view.btnChange);
  expect([...offer(), view.btnChange.gray]).toEqual(['7', '600/400', true]);
  expect(game.ask('breed_pet_super/change_extreme_strategy', {})).toHaveProperty('reason');
});
