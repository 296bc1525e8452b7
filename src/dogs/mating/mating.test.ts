/*
 * Plays the mating page from the yard by tapping its nodes, and checks both what is shown and what
 * the test server holds for the player. `game` and `view` are shared by the helpers: a test sets
 * up a yard first, and `openMating` then points `view` at the new page. Time moves only when a
 * test advances it, so each press also lets a stretch of time pass for replies and animations.
 * Faults are set on the server to cover refused, late and lost replies.
 */
import { expect, test } from 'vitest';
import { notify } from '#core/GameFacade';
import { Now } from '#core/serverTime';
import { type Node, stage } from '#engine';
import { tap, touch } from '#engine/input/testing';
import { skipDialogue } from '#hud/dialogue/testing';
import { GuideTaskStatus } from '#hud/guide/enums';
import { GuideView } from '#hud/guide/overlay/GuideView';
import { getChildEx } from '#scene/lookup';
import { findView } from '#scene/view/openView';
import { grantLoan } from '#server/dogs/mating/loans';
import { inTurn } from '#server/faults';
import { guideFlagsDone, stepsDoneBefore } from '#server/hud/guides/progress';
import { type DogSketch, giveDogs } from '#testing/giveDogs';
import { recordNotifications } from '#testing/notifications';
import type { TestGame } from '#testing/testGame';
import { isPuppyCardOpen, kindBox, testYard, yardHub } from '#testing/testYard';
import { DogOfflineView } from '../bank/DogOfflineView';
import { PetTypeListView } from '../cards/kindList/PetTypeListView';
import { PetBreedMatingView } from './PetBreedMatingView';
import { PetBreedSkipMateCDView } from './skip/PetBreedSkipMateCDView';
import { rowButton } from './testing';

/**
 * In the list the first of these is row 0 and the second row 1. Mating them costs 50 dog food,
 * which the sums in the tests below build on.
 */
const PAIR = [
  { type: '1001', evaluate: 5 },
  { type: '1003', evaluate: 3 },
];

let game: TestGame;
let view: PetBreedMatingView;

const firstBed = () => yardHub().puppies.beds[0]!;

/**
 * The default wait lets a window finish opening or closing before the next tap. A mating needs the
 * longer 4000, as its scene has to play out.
 */
function press(node: Node, ms = 1100): void {
  tap(node);
  game.advance(ms);
}

/**
 * Has to run again after each new yard, or `view` would still be the page of the one before.
 */
function openMating(): void {
  press(firstBed().btnAdd);
  view = findView(PetBreedMatingView)!;
}

function choose(place: 'pet01' | 'pet02', row: number): void {
  press(view[place]);
  press(rowButton(view, row));
}

/**
 * `state` comes last, so a test can replace the 500 dog food.
 */
async function start(state: Parameters<typeof testYard>[1] = {}, dogs: DogSketch[] = PAIR): Promise<void> {
  game = await testYard(dogs, { dogfood_cnt: 500, ...state });
  openMating();
}

/**
 * Expects both places to be empty and the dogs of `PAIR` in the first two rows.
 */
function mate(): void {
  choose('pet01', 0);
  choose('pet02', 1);
  press(view.matingBtn, 4000);
}

test('two dogs have a puppy, which comes to its bed when the player returns', async () => {
  await start({ guide: { ...guideFlagsDone, guide_dog_earnings_click_qipao: 0 } });
  choose('pet01', 0);
  expect(view.bottomBtnBox.visible).toBe(false);
  // Row 0 is the dog already chosen, so it is refused: the list stays open and there is still one
  // parent.
  choose('pet02', 0);
  expect([view.mateListBox.visible, view.parents.chosen.length]).toEqual([true, 1]);
  press(rowButton(view, 1));
  expect([view.matingCostNum.text, view.chuznhongdu.text]).toEqual(['500/50', '35% - 60%']);
  expect(view.bottomPetList.array).toEqual(['1001', '1003', '000']);

  press(view.matingBtn, 4000);
  const puppy = game.player.dogs[2]!;
  expect(view.purity.getChildByName('labPer').text).toBe(`${Math.floor(puppy.race_ratio / 100)}%`);
  // 500 less the cost of 50 leaves 450, set against the 100 that raising costs. The bed stays
  // empty until the player returns.
  expect([view.num.text, view.text02.text, firstBed().puppy]).toEqual([
    '450/100',
    expect.stringMatching(/3$/),
    null,
  ]);
  // Recorded only from here, so that guides triggered earlier don't count.
  const guides = recordNotifications('TRIGGER_GUIDE');
  press(view.btnReturn);
  expect(guides).toEqual([['TRIGGER_GUIDE', 10050]]);
  expect([view.destroyed, firstBed().puppy?.getIndex()]).toEqual([true, puppy.index]);
});

test('a double tap chooses a dog and leaves the list closed', async () => {
  await start({}, [...PAIR, { type: '1002', evaluate: 1 }]);
  press(view.pet01);
  const button = rowButton(view, 2);
  // The point is taken once, before the first tap, so the second tap lands on the same spot even
  // if the row has moved by then.
  const middle = button.localToGlobal({ x: button.width / 2, y: button.height / 2 });
  // No time passes between the four touches, so the second tap comes while the list is still
  // closing.
  for (const kind of ['down', 'up', 'down', 'up'] as const) touch(kind, stage.globalToLocal(middle));
  expect([view.parents.chosen.length, view.mateListBox.visible]).toEqual([1, false]);
  game.advance(500);
  choose('pet02', 0);
  expect(view.parents.chosen).toHaveLength(2);
});

test('one click raises the puppy and reveals it; if that is refused, the puppy comes to its bed', async () => {
  await start();
  mate();
  press(view.btnUpgradeBySys);
  // 500 less 50 for the mating and 100 for the raising leaves 350.
  expect([isPuppyCardOpen(), game.player.dogs[2]!.upgrade_times, game.player.dogfood_cnt]).toEqual([
    true,
    5,
    350,
  ]);

  await start();
  mate();
  // Lowered after the result has been drawn, so the page still offers the raising and the refusal
  // comes with the request. The puppy then goes to its bed unraised, and the 99 stay unspent.
  game.player.dogfood_cnt = 99;
  press(view.btnUpgradeBySys);
  expect([firstBed().puppy?.getUpgradeTimes(), game.player.dogfood_cnt]).toEqual([0, 99]);
});

// 149 less the mating's 50 leaves 99, one short of the price. In the second case the dog food
// would do, but the three uses are spent.
test.each([
  ['enough dog food', { dogfood_cnt: 149 }],
  ['a use left', { one_cultivations: 3 }],
])('without %s, the one-click button leaves the result open', async (_, state) => {
  await start(state);
  mate();
  press(view.btnUpgradeBySys);
  expect([view.destroyed, game.player.dogs[2]!.upgrade_times]).toEqual([false, 0]);
});

test('a refused mating leaves the parents in place and the button usable', async () => {
  await start();
  // Makes the dog rest on the server after the page has opened, so the page lets it be chosen and
  // the mating itself is refused.
  game.player.dogs[0]!.last_mate_time = Now() / 1000;
  const tips = recordNotifications('SHOW_TIPS');
  mate();
  expect([tips.length, view.result, game.player.dogfood_cnt]).toEqual([1, null, 500]);
  // Ends the rest, so the same button can succeed without choosing the parents again.
  game.player.dogs[0]!.last_mate_time = 0;
  press(view.matingBtn);
  expect(view.settlementBox.visible).toBe(true);
});

test('the parents can’t be changed while their puppy is on its way', async () => {
  await start();
  choose('pet01', 0);
  choose('pet02', 1);
  // The reply takes 2000 ms and the next press waits only 300, so the tap on a parent falls while
  // the request is under way.
  game.server!.misbehave = inTurn({ kind: 'delayReply', ms: 2000 });
  press(view.matingBtn, 300);
  press(view.pet01);
  expect(view.mateListBox.visible).toBe(false);
  game.advance(2000);
  expect(view.settlementBox.visible).toBe(true);
});

test('the mating page stays closed while every bed has a puppy', async () => {
  // Four puppies fill the beds, so the attempt ends in one tip and no page.
  const puppies = Array.from({ length: 4 }, () => ({ type: '1002' }));
  game = await testYard([...PAIR, ...puppies]);
  const tips = recordNotifications('SHOW_TIPS');
  press(kindBox('1001').touch);
  const place = findView(PetTypeListView)!.petList.getCell(1)!;
  press(getChildEx(place, 'btnGoTo')!);
  expect([findView(PetBreedMatingView), tips.length]).toEqual([null, 1]);
});

test('a list that failed to load is fetched again, and a puppy whose reply is lost twice still comes, once', async () => {
  game = await testYard(PAIR, { dogfood_cnt: 500 });
  // Spoils one request, made while the page opens. The dogs can be chosen further down only
  // because the list is asked for again.
  game.server!.misbehave = inTurn({ kind: 'refuse' });
  openMating();
  let losses = 2;
  // The test for `mate_pets` comes first, so other requests don't use up a loss. The first two
  // replies to the mating are lost and the third arrives.
  game.server!.misbehave = (request) =>
    JSON.stringify(request).includes('mate_pets') && losses-- > 0 ? { kind: 'loseReply' } : undefined;
  mate();
  game.advance(30_000);
  // Three dogs and 450 dog food show that the repeated requests were carried out, and paid for, a
  // single time.
  expect([view.settlementBox.visible, game.player.dogs.length, game.player.dogfood_cnt]).toEqual([
    true,
    3,
    450,
  ]);
});

test('a list that can’t be loaded says why', async () => {
  game = await testYard(PAIR);
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'query_mating_info' ? { kind: 'refuse' } : undefined;
  const tips = recordNotifications('SHOW_TIPS');
  openMating();
  press(view.pet01);
  // The array must match in length too, so exactly one tip may appear, though recording began
  // before the page opened.
  expect(tips).toMatchObject([['SHOW_TIPS', { text: 'refused' }]]);
});

test('one borrowed dog can be a parent, and may bring a kind that is marked as new', async () => {
  game = await testYard([{ type: '1001', evaluate: 9 }], { dogfood_cnt: 500 });
  const server = game.server!;
  const lender = { server, player: game.as('bob').player };
  for (const dog of giveDogs(lender, { type: '1009', evaluate: 8 }, { type: '1010', evaluate: 2 }))
    grantLoan({ server, player: game.player }, lender.player.user_id, dog);
  // Picks the second option wherever there is one, which makes the puppy take the kind 1009 of the
  // borrowed parent.
  server.random.weighted = (options) => options[Math.min(1, options.length - 1)]!;
  openMating();
  for (const [place, row] of [
    ['pet01', 0],
    ['pet02', 1],
  ] as const) {
    press(view[place]);
    press(view.btnOther);
    press(rowButton(view, row));
  }
  // The second borrowed dog was refused, as one parent has to be the player's own. The list is
  // still open, so the next tap can switch its tab.
  expect(view.parents.chosen).toHaveLength(1);
  press(view.btnMine);
  press(rowButton(view, 0));
  press(view.matingBtn, 4000);
  // Borrowed dogs aren't among the player's own, so the puppy is at index 1. Its kind is new to a
  // player who had only 1001.
  expect([game.player.dogs[1]?.type, view.imgNew.visible]).toEqual(['1009', true]);
});

// Skipping costs 30 dog food: 500 becomes 470. With 29, one too few, the price is 5 diamonds and
// the dog food stays untouched.
test.each([
  ['dog food', 500, '30', 470],
  ['diamonds, for lack of dog food', 29, '5', 29],
])('a resting dog can be chosen once its rest is skipped with %s', async (_, dogfood_cnt, price, left) => {
  // A mating time far ahead is cut down to the present by `MateRows.show`, so the dog still counts
  // as resting and can't be chosen.
  await start({ dogfood_cnt, diamond_cnt: 5 }, [{ type: '1001', evaluate: 5, last_mate_time: 9e9 }]);
  choose('pet01', 0);
  expect(view.parents.chosen).toEqual([]);
  game.player.dogs[0]!.last_mate_time = Now() / 1000 - 60;
  press(rowButton(view, 0, 'btnBuy'));
  const skip = findView(PetBreedSkipMateCDView)!;
  expect(skip.labFoodNum.text).toBe(price);
  press(skip.btnOk);
  press(rowButton(view, 0));
  expect([view.parents.chosen.length, game.player.dogfood_cnt]).toEqual([1, left]);
});

test('the tutorial’s puppy is shown without one-click raising, and the guides go on afterwards', async () => {
  game = await testYard([{ type: '1003' }]);
  const started = recordNotifications('START_TRIGGER_GUIDE');
  // The notification opens the result directly, with no mating before it. The player's one dog
  // stands in for the puppy.
  notify('PET_MATING_GUIDE', { new_pet: { ownerId: game.player.user_id, breedInfo: game.player.dogs[0]! } });
  game.advance(4000);
  view = findView(PetBreedMatingView)!;
  expect([view.replaceBox.visible, started.length]).toEqual([false, 0]);
  press(view.returnBtn);
  // The guide starts once, and only after the result is closed; before that the count was 0.
  expect([view.destroyed, started.length]).toEqual([true, 1]);
});

test('the guide leads from an empty bed to a raised puppy', async () => {
  // 200 dog food covers both the mating at 50 and the raising at 100.
  game = await testYard(PAIR, { star: 55, dogfood_cnt: 200, guide_task: stepsDoneBefore(10020) });
  const follow = (node: Node) => {
    // `skipDialogue` is called on every check, so it also clears the dialogues in the way. The
    // wait ends when none is left and the guide's overlay is visible.
    game.until(() => !skipDialogue() && !!findView(GuideView)?.visible);
    game.advance(300);
    press(node);
  };
  follow(firstBed().btnAdd);
  view = findView(PetBreedMatingView)!;
  follow(view.pet01.getChildByName('petNothing').children.at(-1)!);
  press(rowButton(view, 0));
  follow(view.pet02.getChildByName('petNothing').children.at(-1)!);
  press(rowButton(view, 1));
  follow(view.matingBtn);
  follow(view.btnUpgradeBySys);
  expect([game.player.guide_task[10024]?.status, game.player.dogs[2]?.upgrade_times]).toEqual([
    GuideTaskStatus.FINISH,
    5,
  ]);
});

test('the guide starts once a page over the yard has closed', async () => {
  // Begins with one dog, so mating isn't possible yet. The second dog arrives while another page
  // lies over the yard.
  game = await testYard(PAIR.slice(1), { star: 55, guide_task: stepsDoneBefore(10020) });
  press(yardHub().msg);
  giveDogs(game, PAIR[0]!);
  // A request made so that the game hears of the new dog, which was given on the server alone.
  game.ask('session/keep_alive', {});
  game.advance(3000);
  // No dialogue may be waiting while the page is open; after it closes, there is one to skip.
  expect(skipDialogue()).toBe(false);
  press(findView(DogOfflineView)!.btnClose, 2500);
  expect(skipDialogue()).toBe(true);
});

test('a player who has mated their dogs unaided is led on to the dog shop', async () => {
  // A mating time other than 0 marks the dog as having mated before, so step 10020 counts as
  // finished and 10025 has started.
  game = await testYard([{ ...PAIR[0]!, last_mate_time: 1 }, PAIR[1]!], {
    star: 55,
    guide_task: stepsDoneBefore(10020),
  });
  const { FINISH, START } = GuideTaskStatus;
  expect([10020, 10025].map((id) => game.player.guide_task[id]?.status)).toEqual([FINISH, START]);
});
