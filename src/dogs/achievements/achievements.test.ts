/*
 * Plays the breeding goals from end to end against the test server: dogs are added or goals
 * preset, the page is opened and tapped as a player would, and the clock is moved on by hand. Each
 * `advance` has to cover the animations, waits and replies that lie between a tap and the text
 * that is checked.
 */
import { afterEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { addDog, newAdult } from '#server/dogs/kennel/dogs';
import { inTurn } from '#server/faults';
import { intercept } from '#testing/notifications';
import type { TestGame } from '#testing/testGame';
import { testYard, yardHub } from '#testing/testYard';
import { PetBreedAchieveView } from './PetBreedAchieveView';

// Views left on the stage would still be there for the next test.
afterEach(() => stage.destroyChildren());

function openGoals(game: TestGame): PetBreedAchieveView {
  tap(yardHub().boxSundoggroup);
  // The goals are requested only when the opening animation is complete, so this covers both the
  // animation and the reply.
  game.advance(1000);
  return findView(PetBreedAchieveView)!;
}

test('only a dog of the right kind, grade and trait counts, and its reward is paid once', async () => {
  const game = await testYard([{ type: '1005', evaluate: 3 }]);
  const add = (kind: string, grade: number, trait: number) =>
    addDog(
      { server: game.server!, player: game.player },
      { ...newAdult(game.server!, kind, grade), char: [{ type: trait, level: 1 }] },
      { isChosen: true },
    );
  const claim = () =>
    game.ask('breed_pet_achieve/get_pet_achieve_reward', { user_id: 'bob', round_id: 1, sub_round_id: 101 });
  // Each of these three dogs misses one condition: the first is of the wrong kind, the second of
  // too low a grade, the third has the wrong trait. The claim is therefore refused.
  add('1003', 2, 4);
  add('1001', 1, 4);
  add('1001', 2, 5);
  expect(claim()).toHaveProperty('reason');
  // The right kind and trait, with a grade above the lowest one accepted.
  add('1001', 3, 4);

  const view = openGoals(game);
  expect([view.labTask.text, view.labProgress.text]).toEqual(['获得C级以上活泼的柴犬', '1/1']);
  tap(view.btnDo);
  game.advance(500);
  expect([view.labTalk.text, view.btnClaimed.visible]).toEqual(['太可爱了，果然名不虚传！', true]);
  // Long enough for the bubble to end, the wait of 500 ms to pass and the second query to bring
  // the next goal.
  game.advance(3000);
  expect([view.labTask.text, view.labProgress.text]).toEqual(['获得B级以上忠诚的哈士奇', '0/1']);
  expect(claim()).toHaveProperty('reason');
  // Checked after the second, refused claim, so a reward paid twice would show here.
  expect([game.player.star, game.player.dogfood_cnt]).toEqual([61, 60]);
});

test('the selection wraps and survives closing, and the last claim starts the next round', async () => {
  const game = await testYard([{ type: '1009', evaluate: 3 }], {
    breed_goals: { counts: { 104: 1 }, claimed: [101, 102, 103] },
  });
  const view = openGoals(game);
  tap(view.heads.getCell(2)!);
  // Five steps from index 2 among four goals wrap to (2 + 5) % 4 = 3, the goal 104 that is still
  // to be claimed.
  for (let i = 0; i < 5; i++) tap(view.btnChange);
  tap(view.btnClose);
  game.advance(600);
  // Works only if the selection has survived: the goals before this one are claimed and show no
  // button to tap.
  tap(openGoals(game).btnDo);
  game.advance(3500);
  // From the last index the step wraps to 0, which is the first goal of the new round.
  expect([view.labTitle.text, view.labTask.text]).toEqual(['繁育成就 · 第2章', '获得A级以上忠诚的柴犬']);
});

test('the reward of a claim also shows if the page has closed before it arrives', async () => {
  const game = await testYard([{ type: '1009', evaluate: 3 }], {
    breed_goals: { counts: { 101: 1 }, claimed: [] },
  });
  const awards = intercept('COMMON_GET_AWARD');
  const view = openGoals(game);
  // Set after the goals have loaded, so that the delay falls on the claim and not on their query.
  game.server!.misbehave = inTurn({ kind: 'delayReply', ms: 1000 });
  tap(view.btnDo);
  tap(view.btnClose);
  game.advance(2000);
  // With the page closed the mediator flies nothing, and the command sends the reward to the
  // common window instead.
  expect(awards).toMatchObject([['COMMON_GET_AWARD', { data: [{ type: T.STAR }, { type: T.DOG_FOOD }] }]]);
});
