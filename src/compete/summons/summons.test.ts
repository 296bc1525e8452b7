/*
 * Plays the summon page by tapping on a test game and checks what the player is left with. `enter`
 * builds a yard from dogs and a bag and opens the page; a test then alternates taps with steps of
 * game time and compares the view, the dogs and bag in `game.player`, and at times the client's
 * own `PlayerProxy`. Refusals are staged through `game.server.misbehave`. The helpers share the
 * variable `game`, so `enter` has to come before `open`, `close` and `grades`, and the stage is
 * emptied after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { goldTournamentMgr } from '#compete/goldTournament/GoldTournamentMgr';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { DogFactsView } from '#dogs/reward/DogFactsView';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import { answerBox } from '#testing/answerBox';
import type { TestGame } from '#testing/testGame';
import { isPuppyCardOpen, testYard, yardHub } from '#testing/testYard';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { SummonDogView } from './SummonDogView';

let game: TestGame;

afterEach(() => stage.destroyChildren());

async function enter(
  bag: Record<number, number>,
  dogs = [{ type: '1001', evaluate: 3, level: 0 }],
): Promise<SummonDogView> {
  game = await testYard(dogs, { star: 170, bag });
  return open();
}

function open(): SummonDogView {
  tap(yardHub().boxChallengesVirovu);
  game.until(() => findView(SummonDogView) !== null);
  game.advance(600);
  return findView(SummonDogView)!;
}

function close(view: SummonDogView): void {
  tap(view.btnClose);
  game.advance(1000);
}

/**
 * Read afresh at each call, so it can serve as the condition of `game.until`.
 */
const grades = () => game.player.dogs.map(({ evaluate }) => evaluate);

test('ten bones bring one dog, whose card shows even after the page has closed', async () => {
  const view = await enter({ [T.COLOR_BONE_SSSS]: 20, [T.YELLOW_BONE_SSS]: 2 });
  expect([view.list_tab.array.length, view.btnReward.label]).toEqual([3, '直接召唤']);
  tap(view.btnReward);
  // This tap and the next come while the first summon is under way. Twenty bones would pay for two
  // summons, so the ten left at the end prove that the second tap took nothing, and the bowl must
  // keep its kind of bones.
  tap(view.btnReward);
  tap(view.btn_switch02);
  expect(view.bowl.type).toBe(T.COLOR_BONE_SSSS);
  game.until(() => grades().length === 2);
  close(view);
  game.until(() => findView(CommonGetAwardView) !== null);
  // Grade 8 is what SSSS bones bring by `SUMMONED_GRADES`; the first dog keeps its 3.
  expect([grades(), game.player.bag[T.COLOR_BONE_SSSS]]).toEqual([[3, 8], 10]);
});

test('a full bowl left behind is summoned on the next visit, for every kind of bones', async () => {
  const view = await enter({ [T.WHITE_BONE_SS]: 10 });
  tap(view.btn_switch01);
  game.advance(300);
  tap(view.btnReward);
  game.advance(1000);
  close(view);
  // At this moment the bowl has its bones but no dog has come. The button isn't tapped again
  // below: opening the page is enough to bring the dog, of grade 6 for SS bones.
  expect(grades()).toEqual([3]);
  open();
  game.until(() => grades().length === 2);
  expect(grades()).toEqual([3, 6]);
});

test('a refused summon leaves the bones, and gives the button back', async () => {
  const view = await enter({ [T.COLOR_BONE_SSSS]: 10 });
  const denial = { kind: 'control', ctrl: { type: 'sys', sub_type: 'cmd_denied' } } as const;
  // `undefined` lets the other commands be answered as usual, so nothing but the exchange is
  // denied.
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'exchange_tournament_reward' ? denial : undefined);
  tap(view.btnReward);
  game.advance(1000);
  expect(view.btnReward.disabled).toBe(true);
  game.until(() => !view.btnReward.disabled);
  // The bowl counts from 0 again, and the red point shows that the ten bones can still be spent.
  expect([view.labNum.text, view.btnReward.label, goldTournamentMgr().getRedPointVisible('SUMMON')]).toEqual([
    '0/10',
    '直接召唤',
    true,
  ]);
});

test('a chosen dog advances once, also after a refusal, and its card follows', async () => {
  const dogs = [
    { type: '1001', evaluate: 8, level: 12 },
    { type: '1002', evaluate: 8, level: 30 },
  ];
  const view = await enter({ [T.GOLD_BONE_SSSSS]: 12 }, dogs);
  // The list opens through `imgAdd` or, where that is hidden, through `imgChange`.
  const choose = (row: number) => {
    tap(view.imgAdd.visible ? view.imgAdd : view.imgChange);
    game.advance(300);
    tap(view.dogSelectionList.getCell(row)!);
    game.advance(300);
  };
  expect(view.list_tab.array).toMatchObject([{ summonType: 9 }, { summonType: 8 }, {}, {}, {}, {}]);
  // No dog is chosen yet, so this tap must have no effect.
  tap(view.btnAdvance);
  choose(1);
  // Row 1 isn't accepted: the list stays open and nothing is selected. Row 0 then is, and the
  // final grades show that it held the second dog, of level 30, so rows don't follow the order of
  // `dogs`.
  expect([view.dogSelection.visible, view.evolution.selected]).toEqual([true, null]);
  tap(view.dogSelectionList.getCell(0)!);
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === 'pet_advanced' ? { kind: 'refuse' } : undefined);
  tap(view.btnAdvance);
  game.advance(1000);
  expect([grades(), view.btnAdvance.disabled]).toEqual([[8, 8], false]);
  game.server!.misbehave = () => undefined;
  tap(view.btnAdvance);
  // The twelve bones would pay for more than one advance at three each. One grade gained, 8 to 9,
  // and nine bones left show that the repeated tap didn't count.
  tap(view.btnAdvance);
  game.until(isPuppyCardOpen);
  expect([grades(), game.player.bag[T.GOLD_BONE_SSSSS], view.labDengji.text]).toEqual([[8, 9], 9, '9/3']);
  expect(PlayerProxy.getCurPlayerProxy().star).toBe(game.player.star);
});

test('a tab that goes with the last gold bones gives way to one that is offered', async () => {
  const view = await enter({ [T.GOLD_BONE_SSSSS]: 10 });
  tap(view.btnReward);
  game.until(() => grades().length === 2);
  game.until(() => !view.isBusy);
  game.advance(1000);
  // The summon used up the ten gold bones, so their tab is gone and the page has to move to the
  // evolution.
  expect(view.list_tab.array).not.toContainEqual({ boneType: T.GOLD_BONE_SSSSS });
  expect([view.boxChallenge.visible, view.dogEvolution.visible]).toEqual([false, true]);
});

test('with every kennel full of trained dogs, the summoned one stays, if the player lets another go', async () => {
  const kinds = ['1001', '1002', '1003', '1004'];
  // Five dogs of each of four kinds leave no free place, so `summonedKinds` falls back to all the
  // unlocked kinds and a dog has to go.
  const dogs = kinds.flatMap((type) =>
    Array.from({ length: 5 }, () => ({ type, evaluate: 5, level: 0, price: 1e8 })),
  );
  const view = await enter({ [T.COLOR_BONE_SSSS]: 10 }, dogs);
  const before = game.player.coin;
  const answer = (name: 'btnCancel' | 'btnConfirm') => {
    tap(view.btnReward);
    game.advance(1000);
    answerBox(name);
    game.advance(3000);
  };
  answer('btnCancel');
  expect([game.player.bag[T.COLOR_BONE_SSSS], game.player.dogs.length]).toEqual([10, 20]);
  answer('btnConfirm');
  game.until(() => findView(CommonGetAwardView) !== null);
  // The total stays at 20 with one dog of grade 8 among them, so one of grade 5 has made room.
  expect([grades().filter((grade) => grade === 8), grades().length]).toEqual([[8], 20]);
  const card = findView(CommonGetAwardView)!;
  expect((card.boxFacts.children[0] as DogFactsView).labSold.text).toMatch(/住满了，S级的那只卖了[\d,]+金币/);
  card.closeView();
  game.advance(1000);
  close(view);
  game.advance(3000);
  // The coins are compared after both the card and the page have closed, and the client's count
  // must then agree with that of the game.
  expect(game.player.coin).toBeGreaterThan(before);
  expect(PlayerProxy.getCurPlayerProxy().bag.getItemAmount(T.COIN)).toBe(game.player.coin);
});
