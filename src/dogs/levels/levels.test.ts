/*
 * Tests dog levels at two depths: judgeDog alone with small made-up tables, and the whole page in
 * a test yard with a game server. The yard tests tap real controls, advance the game's clock so
 * that replies and animations can finish, and then compare the page with game.player, which holds
 * the server's side. Calls to game.ask go straight to the server and bypass the page, which is how
 * a test makes the two differ.
 */
import { afterEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { MessageTextTransUitl } from '#config/text/MessageTextTransUitl';
import { notify } from '#core/GameFacade';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { skipDialogue } from '#hud/dialogue/testing';
import { GuideTaskStatus } from '#hud/guide/enums';
import { itemShortage } from '#player/bag/rules';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import { inTurn } from '#server/faults';
import { stepsDoneBefore } from '#server/hud/guides/progress';
import { intercept, recordNotifications } from '#testing/notifications';
import type { TestGame } from '#testing/testGame';
import { testYard, yardHub } from '#testing/testYard';
import { kindRow } from '../model/tables';
import type { PetBreedInfo } from '../model/wire';
import { PetLevelView } from './PetLevelView';
import { queryHasPetLevelGuide } from './requests';
import { judgeDog, upgrade_level_state as State } from './rules';

// The tests share one stage, so what one of them leaves on it would still be there for the next.
afterEach(() => stage.destroyChildren());

/**
 * Three kinds with falling grades, which is enough to earn dog levels without diamonds. The tests
 * rely on the order: the page opens on the first dog, 1002.
 */
const KENNEL = [
  { type: '1002', evaluate: 9, level: 9 },
  { type: '1001', evaluate: 8 },
  { type: '1004', evaluate: 7 },
];
/**
 * Enough for one level of dog 1002 but not for a second: its step to level 10 takes 6 of the 9 dog
 * food.
 */
const MATERIALS = { [T.WHITE_BONE_SS]: 9, [T.YELLOW_BONE_SSS]: 9, [T.NormalDogFood]: 9 };

function openLevels(game: TestGame): PetLevelView {
  tap(yardHub().boxPetLevel);
  game.advance(1500);
  return findView(PetLevelView)!;
}

// Each case gives the step to the next level, the dog's present level and the expected part of the
// judgement. The top level comes with a gate that would fail too, which proves that the maximum is
// checked first. In the last case both bones are short, and the colorful one is reported although
// the white one has the earlier column: the item type decides.
test.each([
  ['the top level', { cEvaluateCond: [9, 9] }, 5, { state: State.max_level, gates: [] }],
  [
    'a closed grade gate hides the level gate',
    { cEvaluateCond: [8, 1], cLevelCond: [1, 9] },
    1,
    { state: State.cond_not_enough, gates: [{ of: 'evaluate' }] },
  ],
  [
    'a closed level gate',
    { cEvaluateCond: [7, 1], cLevelCond: [2, 1] },
    1,
    { state: State.cond_not_enough, gates: [{}, { of: 'level' }] },
  ],
  ['a gate of one number is none', { cLevelCond: [9], iWhiteBone: 3 }, 1, { state: State.can_upgrade }],
  [
    'shortages go by item type',
    { iWhiteBone: 4, iColorfulBone: 4 },
    1,
    { state: State.lack_material, short: T.COLOR_BONE_SSSS },
  ],
])('judging a dog: %s', (_, step, level, judgement) => {
  // The dog is its owner's only adult, so it has to pass the gates by itself: grade 7 fails a gate
  // of [8, 1] and passes one of [7, 1].
  const dog = { evaluate: 7, level } as PetBreedInfo;
  const tables = {
    steps: { [level + 1]: { cEvaluateCond: [], cLevelCond: [], ...step } },
    grades: { 7: { iLevelMax: 5, cLevelFrame: '' } },
  };
  // The player holds 3 of everything, so a cost of 3 can just be paid and one of 4 can't. The
  // gates must match in number, so an empty object stands for a gate that was checked but isn't
  // examined further.
  expect(judgeDog(tables, dog, [dog], () => 3)).toMatchObject(judgement);
});

test('a gated level is paid once and shows its result; then a shortage brings an offer', async () => {
  const game = await testYard(KENNEL, { bag: { ...MATERIALS } });
  const offers = intercept('POP_UPGRADE_GIFT');
  const tips = recordNotifications('SHOW_TIPS');
  const view = openLevels(game);
  tap(view.btnUp);
  game.advance(1500);
  expect([view.resultBox.visible, view.labLevel.text, game.player.star]).toEqual([true, 'Lv.10 / 45', 61]);
  expect(game.player.bag).toMatchObject({
    [T.WHITE_BONE_SS]: 5,
    [T.YELLOW_BONE_SSS]: 7,
    [T.NormalDogFood]: 3,
  });
  // The dog has reached level 10, so a repeated request that still names level 9 must be refused
  // and can't be paid again.
  expect(game.ask('breed_pet/upgrade_pet_level', { type: '1002', index: 1, level: 9 })).toHaveProperty(
    'reason',
  );
  tap(view.btnAccept);
  game.advance(500);
  tap(view.btnUp);
  // Three dog food are left, too few for the next step, so this tap leads to the offer and the tip
  // instead of a request for a level.
  expect(offers).toEqual([['POP_UPGRADE_GIFT', { type: '1002', index: 1, level: 10, poping_type: 2 }]]);
  expect(tips).toEqual([['SHOW_TIPS', { text: itemShortage(T.NormalDogFood), key: 'upgrade_tips' }]]);
  expect(MessageTextTransUitl.checkString(itemShortage(T.NormalDogFood))).toBe('秘制狗粮不足');
});

test('the guide leads to the button, and ends with its dialogue even without materials', async () => {
  // The guide to the opening events would come first.
  const guide_task = { ...stepsDoneBefore(10036), 10049: { status: GuideTaskStatus.FINISH } };
  const game = await testYard(KENNEL, { guide_task });
  const seen = recordNotifications('TRIGGER_GUIDE', 'TRIGGER_DIALOG', 'START_TRIGGER_GUIDE');
  skipDialogue();
  game.advance(1000);
  const view = openLevels(game);
  tap(view.btnUp);
  game.advance(1000);
  skipDialogue();
  view.closeView();
  game.advance(2000);
  // The list must match in length and order, so a second guide or dialogue under these names would
  // fail the test.
  expect(seen).toMatchObject([
    ['TRIGGER_GUIDE', 10037],
    ['TRIGGER_DIALOG', { mainId: '40203' }],
    ['START_TRIGGER_GUIDE'],
  ]);
  // The server has recorded the guide as done, so the next visit to the yard won't start it again.
  expect(game.ask('breed_pet/has_pet_level_guide', {})).toEqual({ has_guide: 0 });
});

test('the filter unfolds, narrows the strip without changing the selected dog, and folds onto its kind', async () => {
  const game = await testYard(KENNEL);
  const view = openLevels(game);
  // Taps a control, lets the folding finish, and returns whether the filter is open and how many
  // dogs the strip holds. Empty places in the list don't count.
  const after = (control: Parameters<typeof tap>[0]) => {
    tap(control);
    game.advance(600);
    return [view.listDogSelection.visible, view.list.array.filter(Boolean).length];
  };
  expect(view.listDogSelection.visible).toBe(false);
  expect(after(view.btnDogSelection)).toEqual([true, 3]);
  expect(after(view.listDogSelection.getCell(3)!)).toEqual([true, 1]);
  expect(after(view.btnDogSelection)).toEqual([false, 1]);
  // Only dog 1004 is left in the strip, yet 1002 is still the selected one.
  expect([view.labKind.text, view.strip.selected?.type]).toEqual([kindRow('1004')!.cName, '1002']);
});

test('a refusal brings an outdated level up to date, and a reply to a closed page still updates the bag', async () => {
  const game = await testYard(KENNEL, {
    bag: { [T.WHITE_BONE_SS]: 50, [T.YELLOW_BONE_SSS]: 50, [T.NormalDogFood]: 50 },
  });
  const view = openLevels(game);
  // Raises the dog to 10 behind the page's back. The page still sends level 9, is refused, and
  // reloads the dogs.
  game.ask('breed_pet/upgrade_pet_level', { type: '1002', index: 1, level: 9 });
  tap(view.btnUp);
  game.advance(1000);
  expect(view.labLevel.text).toBe('Lv.10 / 45');

  // The reply comes a second late, when the page has already been closed.
  game.server!.misbehave = inTurn({ kind: 'delayReply', ms: 1000 });
  tap(view.btnUp);
  tap(view.btnClose);
  game.advance(2000);
  const bones = PlayerProxy.getCurPlayerProxy().bag.getItemAmount(T.WHITE_BONE_SS);
  // The first value is the server's level; the second compares the bag on the player's side with
  // the server's.
  expect([game.player.dogs[0]!.level, bones]).toEqual([11, game.player.bag[T.WHITE_BONE_SS]]);
});

test('no other dog can be chosen until a level has arrived, since the page would jump back from it', async () => {
  const game = await testYard(KENNEL, { bag: { ...MATERIALS } });
  const view = openLevels(game);
  const choose = (index: number) => {
    tap(view.list.getCell(index)!);
    return view.strip.selected?.type;
  };
  game.server!.misbehave = inTurn({ kind: 'delayReply', ms: 1000 });
  tap(view.btnUp);
  // The upgrade is still waiting for its reply, so the tap on the second dog must change nothing.
  expect(choose(1)).toBe('1002');
  game.advance(2000);
  tap(view.btnAccept);
  game.advance(1000);
  expect(choose(1)).toBe('1001');
});

test('one good dog opens levels only for diamonds, once', async () => {
  // 130 diamonds would pay the price of 60 twice. A balance of 70 after two requests therefore
  // proves that the second cost nothing.
  const game = await testYard([{ type: '1001', evaluate: 7 }], { diamond_cnt: 130, bag: { ...MATERIALS } });
  expect(yardHub().boxPetLevel.visible).toBe(false);
  expect(game.ask('breed_pet/upgrade_pet_level', { type: '1001', index: 1, level: 0 })).toHaveProperty(
    'reason',
  );
  notify('OPEN_PET_LEVEL_SYSTEM');
  notify('OPEN_PET_LEVEL_SYSTEM');
  game.advance(1000);
  expect([game.player.diamond_cnt, findView(PetLevelView)?.strip.selected?.type]).toEqual([70, '1001']);
});

test('who pays to open dog levels with one good dog keeps their button', async () => {
  const game = await testYard([{ type: '1001', evaluate: 7 }], { diamond_cnt: 100, guide_task: {} });
  const isShown = () => yardHub().boxPetLevel.visible;
  expect(isShown()).toBe(false);
  // Pays on the server without telling the player's side, as if the levels had been opened in an
  // earlier session. The guide query then has to find that out and bring the button back.
  game.ask('breed_pet/open_pet_level_system', {});
  queryHasPetLevelGuide();
  game.advance(2000);
  expect(isShown()).toBe(true);
});
