/*
 * Plays the tutorial in a simulated game and checks which steps start, where the finger shows, and
 * what the server records as finished. A test sets up a player whose earlier steps are done, lets
 * game time pass, and reads the overlay, the recorded notifications and the player's `guide_task`.
 * Steps find their targets by node name, so a node made on the spot can serve for one of another
 * scene. Dialogues have to be skipped before the finger appears, which is why most waits do both.
 */
import { expect, it } from 'vitest';
import { clearWheel, isBoardReady, missWheel } from '#board/testing';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { buildNode, type Node, stage } from '#engine';
import { tap, touch } from '#engine/input/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView, openView } from '#scene/view/openView';
import { showInTurn } from '#scene/view/PopUpQueue';
import { guideFlagsDone, stepsDoneBefore } from '#server/hud/guides/progress';
import { giveDogs } from '#testing/giveDogs';
import { recordNotifications } from '#testing/notifications';
import { enterScene, type TestGame, testGame } from '#testing/testGame';
import { testYard } from '#testing/testYard';
import type { GuideNode } from '#ui/components/guideNodes';
import { controlBar } from '../control/testing';
import { DialogNoviceView } from '../dialogue/DialogNoviceView';
import { skipDialogue } from '../dialogue/testing';
import { entryFacts } from '../entries/predicates';
import { StarBuffView } from '../starBonus/StarBuffView';
import { GuideTaskStatus } from './enums';
import { guideProxy } from './GuideProxy';
import { GuideView } from './overlay/GuideView';
import { PointingHand } from './PointingHand';
import { sendReqStartItemGuide } from './requests';
import { GuideTaskBase, guidedataEqZero, overStar } from './tasks/GuideTaskBase';
import { guideTaskList, statesGuideMgr } from './tasks/statesGuideMgr';

const { START, FINISH } = GuideTaskStatus;

/**
 * A hidden overlay counts the same as none at all.
 */
const isPointing = () => findView(GuideView)?.visible === true;
const statusOf = (game: TestGame, id: number) => game.player.guide_task[id]?.status;

/** Starts on the board, where the steps of other scenes are run with stand-ins for their nodes. */
async function onBoard(state: Parameters<typeof testGame>[0]): Promise<TestGame> {
  const game = await testGame(state);
  // A player whose state already leads to the board stays there, since the switch names the home
  // as the scene to leave.
  if (getRunningScene()!.sceneType === SceneEnum.HOME_SCENE) {
    notify('SWITCH_SCENE', { from: SceneEnum.HOME_SCENE, to: SceneEnum.GAME_SCENE });
    enterScene(game);
  }
  return game;
}

/** Step 10002 is open, and the board's own guides are done. */
const atSecondStep = () =>
  onBoard({
    guide_task: { ...stepsDoneBefore(10002), 10008: { status: FINISH }, 10009: { status: FINISH } },
  });

/**
 * Registration runs the trigger check, so a step can start within this call. A test that records
 * notifications has to begin recording before it.
 */
function addNode(nodeName: string): GuideNode {
  const props = { nodeName, x: 200, y: 300, width: 100, height: 60, zOrder: 100, mouseEnabled: true };
  const node = getRunningScene()!.addChild(buildNode<GuideNode>({ type: 'uibehavior.GuideBox', props }));
  // Registers the node only if adding it to the scene hasn't made it the current one of its name.
  if (guideProxy().getNode(nodeName) !== node) notify('REGISTER_UI_NODE', node);
  return node;
}

/** Reads the opening dialogue, if any, and presses what the finger points at. */
function follow(game: TestGame, target: Node): void {
  // `skipDialogue` runs at each check, and the wait goes on while it still finds something to
  // skip.
  game.until(() => !skipDialogue() && isPointing());
  game.advance(200);
  tap(target);
  game.advance(100);
}

it('teaches a beginner to throw', async () => {
  const game = await onBoard({ star: 3, coin: 200, guide_task: stepsDoneBefore(10008) });
  game.until(() => !skipDialogue() && isPointing());
  // The overlay catches a touch outside the target, and `tap` reports that by throwing.
  expect(() => tap(controlBar().btn_home)).toThrow('reaches GuideView');
  game.advance(200);
  tap(getRunningScene()!, { x: 360, y: 930 });
  game.advance(1000);
  // Finishing 10008 doesn't open 10009, which has no status yet.
  expect([isPointing(), statusOf(game, 10008), statusOf(game, 10009)]).toEqual([false, FINISH, undefined]);
});

it.each([
  ['a cleared wheel', 2000, clearWheel],
  ['failures alone, which take longer', 3000, missWheel],
])('sends a beginner home with the coins from %s', async (_, coin, finishWheel) => {
  const game = await onBoard({ star: 3, coin: 2000, guide_task: stepsDoneBefore(10009) });
  game.until(isBoardReady);
  missWheel();
  game.until(isBoardReady);
  // One miss with the 2000 coins of the start isn't enough to open step 10009. Each case then
  // changes one thing: the wheel is cleared at 2000, or a second miss comes at 3000.
  expect(statusOf(game, 10009)).toBeUndefined();

  game.player.coin = coin;
  finishWheel();
  follow(game, controlBar().btn_home);
  game.until(() => getRunningScene()!.sceneType === SceneEnum.HOME_SCENE);
  expect(statusOf(game, 10009)).toBe(FINISH);
});

it('doesn’t speak in the gap between two pop-ups', async () => {
  const dogs = [
    { type: '1001', evaluate: 3 },
    { type: '1003', evaluate: 3 },
  ];
  // Two dogs with `evaluate: 3` and the steps before 10020 done leave the mating guide as the next
  // one.
  const game = await testYard(dogs, { star: 14, guide_task: stepsDoneBefore(10020) });
  notify('CANCEL_GUIDE');
  notify('STOP_POSSIBLE_GUIDE');
  const spoken = recordNotifications('TRIGGER_DIALOG');
  notify('TRY_TRIGGER_GUIDE');
  // The pop-up opens 300 ms after the trigger check. The empty list below shows that no dialogue
  // was requested in that time, nor in the 3 seconds under the pop-up.
  game.advance(300);
  openView(StarBuffView);
  game.advance(3000);
  expect(spoken).toEqual([]);
  findView(StarBuffView)!.destroy();
  game.until(() => spoken.length > 0);
});

it.each([undefined, 'loseRequest', 'loseReply', 'cutAfter'] as const)(
  'resumes a guide after a reload, and goes on to its next step (fault: %s)',
  async (kind) => {
    const game = await atSecondStep();
    const started = recordNotifications('TRIGGER_GUIDE');
    const faults = kind ? [{ kind }] : [];
    // `pop` hands the fault to the first guide request only. Later ones get undefined and go
    // through, so a repeated request can succeed.
    game.server!.misbehave = ({ cmd }) => (cmd === 'guide' ? faults.pop() : undefined);
    const node = addNode('guide_home_anpai');
    follow(game, node);
    follow(game, node);
    game.until(() => statusOf(game, 10003) === FINISH);
    // Each step starts exactly once, so recovering from the fault doesn't show a step twice.
    expect(started.map(([, id]) => id)).toEqual([10002, 10003]);
  },
);

/**
 * Each entry puts an obstacle in the way of the node and returns the function that removes it.
 */
const obstacles: Record<string, (node: Node) => () => void> = {
  hidden: (node) => change(node, { visible: false }, { visible: true }),
  disabled: (node) => change(node, { disabled: true }, { disabled: false }),
  'off screen': (node) => change(node, { x: -500 }, { x: 200 }),
  'without a size': (node) => change(node, { width: 0 }, { width: 100 }),
  'under a pop-up': () => {
    openView(StarBuffView);
    return () => findView(StarBuffView)!.destroy();
  },
  // Undoing this one makes a new node, so the test has to look the target up by name afterwards.
  destroyed: (node) => {
    node.destroy();
    return () => addNode('guide_home_anpai');
  },
};

/**
 * `later` has to repeat the values that `addNode` gave, such as x 200 and width 100, or the target
 * won't be back where it was.
 */
function change(node: Node, now: Partial<Node>, later: Partial<Node>): () => void {
  Object.assign(node, now);
  return () => Object.assign(node, later);
}

it.each(Object.keys(obstacles))(
  'frees the screen while its target is %s, and resumes afterwards',
  async (obstacle) => {
    const game = await atSecondStep();
    const node = addNode('guide_home_anpai');
    game.until(isPointing);
    const ends = recordNotifications('END_GUIDE');
    const restore = obstacles[obstacle]!(node);
    game.advance(200);
    expect(isPointing()).toBe(false);
    game.advance(5000);
    // One END_GUIDE in all means that the step wasn't restarted while its target was out of reach,
    // although a postponed step is retried every 300 ms. It stays open on the server, and the
    // empty list lets other things take the screen.
    expect([ends.length, statusOf(game, 10002), guideProxy().anyPossibleGuideTask()]).toEqual([1, START, []]);

    restore();
    follow(game, guideProxy().getNode('guide_home_anpai')!);
    expect(statusOf(game, 10002)).toBe(FINISH);
  },
);

it('holds steps back while the switch is off, and offers a cancelled or replaced step again', async () => {
  const game = await atSecondStep();
  const started = recordNotifications('TRIGGER_GUIDE');
  notify('STOP_TRIGGER_GUIDE');
  // With the switch off, registering a node starts nothing. The second node takes over the name,
  // and destroying the first must not remove it.
  const old = addNode('guide_home_anpai');
  const node = addNode('guide_home_anpai');
  old.destroy();
  expect([started.length, guideProxy().getNode('guide_home_anpai')]).toEqual([0, node]);

  notify('START_TRIGGER_GUIDE');
  game.until(isPointing);
  notify('CANCEL_GUIDE');
  expect(findView(GuideView)).toBeNull();
  notify('TRY_TRIGGER_GUIDE');
  game.until(isPointing);

  // Placed apart from the first node, at 200, 300, so that the two don't overlap.
  const claim = addNode('bank_claim').pos(400, 600);
  notify('TRIGGER_GUIDE', 10051);
  follow(game, claim);
  // A step that a feature starts needs no status and gets none here, while the replaced one
  // remains open.
  expect([statusOf(game, 10002), statusOf(game, 10051)]).toEqual([START, undefined]);
  // In order: the switch goes on, the cancelled step is offered again, the feature's step replaces
  // it, and its end brings 10002 back. Cancelling takes 10002 out of `alreadyTriggerMap`, without
  // which it couldn't start again.
  expect(started.map(([, id]) => id)).toEqual([10002, 10002, 10051, 10002]);
});

it('lets nothing open over a step that begins as soon as another has ended', async () => {
  const game = await atSecondStep();
  const node = addNode('guide_home_anpai');
  game.until(isPointing);
  notify('TRIGGER_GUIDE', 10051);
  follow(game, addNode('bank_claim').pos(400, 600));
  game.until(() => !skipDialogue() && isPointing());
  // Queued while 10002 is back on screen, the pop-up has to wait until that step has been
  // followed.
  showInTurn(() => openView(StarBuffView));
  game.advance(3000);
  expect(findView(StarBuffView)).toBeNull();
  follow(game, node);
  game.until(() => findView(StarBuffView) !== null);
});

it('hides what else the game points at during a step', async () => {
  const game = await atSecondStep();
  const hand = getRunningScene()!.addChild(new PointingHand());
  addNode('guide_home_anpai');
  game.until(isPointing);
  const late = getRunningScene()!.addChild(new PointingHand());
  // `late` is the newest hand, yet the one of the step takes precedence. Once the step is
  // cancelled, the newest of the remaining two shows.
  expect([hand.visible, findView(GuideView)!.hand!.visible, late.visible]).toEqual([false, true, false]);
  notify('CANCEL_GUIDE');
  expect([hand.visible, late.visible]).toEqual([false, true]);
});

it('points at the bar’s button again once a page with the same one has closed', async () => {
  await onBoard({ star: 60 });
  const button = guideProxy().getNode('entry_home');
  const other = addNode('entry_home');
  // `expect.anything()` rejects undefined, so this also proves that the bar had registered its
  // button.
  expect([button, guideProxy().getNode('entry_home')]).toEqual([expect.anything(), other]);
  other.destroy();
  expect(guideProxy().getNode('entry_home') === button).toBe(true);
});

it('the server finishes only the open step, and skips a guide that the player has outgrown', async () => {
  const game = await testGame();
  const bob = game.as('bob');
  // Step 10001 is the open one, so this request changes nothing. Finishing 10001 is what opens
  // 10002.
  bob.request('guide/do_guide_task', { guide_task_id: 10002 });
  const steps = () =>
    [10001, 10002, 10003].map((id) => game.server!.state.player('bob')!.guide_task[id]?.status);
  expect(steps()).toEqual([START, undefined, undefined]);
  bob.request('guide/do_guide_task', { guide_task_id: 10001 });
  expect(steps()).toEqual([FINISH, START, undefined]);
  // At 3 stars, a request that names neither 10002 nor 10003 still gets both finished.
  game.server!.state.player('bob')!.star = 3;
  bob.request('guide/do_guide_task', { guide_task_id: 1 });
  expect(steps()).toEqual([FINISH, FINISH, FINISH]);
});

it('presents a new item once it can be spent, and then leads to where', async () => {
  const { isAdvancedDogBag } = entryFacts;
  // Replaces a predicate that other code shares. It is put back below, once the dialogue is open.
  entryFacts.isAdvancedDogBag = () => false;
  const game = await testGame({
    star: 60,
    bag: { [T.COMMON_PET_TICKET]: 1 },
    guide_task: stepsDoneBefore(10038),
  });
  game.advance(1000);
  expect(findView(DialogNoviceView)).toBeNull();

  entryFacts.isAdvancedDogBag = () => true;
  notify('TRY_TRIGGER_GUIDE');
  game.advance(500);
  // A change of scene cuts the dialogue off, and it comes again.
  notify('CANCEL_GUIDE');
  game.advance(500);
  expect(findView(DialogNoviceView)).toBeNull();
  notify('TRY_TRIGGER_GUIDE');
  const { labelClick } = game.opened(DialogNoviceView);
  entryFacts.isAdvancedDogBag = isAdvancedDogBag;
  tap(labelClick);
  game.until(() => statusOf(game, 10038) === FINISH);

  sendReqStartItemGuide(1, T.COMMON_PET_TICKET);
  follow(game, addNode('yard_dog_shop'));
  // With 10038 and 10039 finished, asking again must leave neither a finger nor a current item
  // guide.
  sendReqStartItemGuide(1, T.COMMON_PET_TICKET);
  game.advance(1000);
  expect([statusOf(game, 10039), isPointing(), statesGuideMgr.getInstance().curItemGuide]).toEqual([
    FINISH,
    false,
    null,
  ]);
});

it('gives the first furniture ticket after its dialogue, and only then reopens the furniture', async () => {
  const game = await testGame({
    star: 80,
    guide: { ...guideFlagsDone, guide_first_furniture_ticket_reward: 0 },
  });
  const reopened = recordNotifications('TRY_OPEN_FURNITURE_AFTER_GUIDE');
  notify('GUIDE_FIRST_FURNITURE_TICKET');
  game.until(skipDialogue);
  game.until(() => reopened.length > 0);
  // Read as soon as the reopening is announced: by then the flag is set and exactly one ticket is
  // in the bag.
  const { guide_first_furniture_ticket_reward } = PlayerProxy.getCurPlayerProxy().guides.guideData;
  expect([guide_first_furniture_ticket_reward, game.player.bag[T.FURNITURE_TICKET]]).toEqual([1, 1]);
});

it('starts the first client task whose condition holds, until its flag is set', async () => {
  const started: string[] = [];
  const task = (key: GuideTaskBase['guideKey'], star: number) =>
    class extends GuideTaskBase {
      static override readonly NAME = key;
      override guideKey = key;
      override canTrigger = () => this.meets(guidedataEqZero, overStar(star));
      override startGuide = () => void started.push(key);
    };
  // At 60 stars the first task fails its minimum of 61, the second just meets its 60, and the
  // third would pass too but comes later in the list.
  guideTaskList.push(
    task('guide_cat_adventure_start', 61),
    task('guide_cat_adventure_skip', 60),
    task('guide_cat_adventure_runaway', 0),
  );
  await testGame({ star: 60, guide: {} });
  const manager = statesGuideMgr.getInstance();
  // The manager goes on with the tasks it has already taken, so emptying the shared list only
  // keeps them from later tests.
  guideTaskList.length = 0;
  const { guideData } = PlayerProxy.getCurPlayerProxy().guides;
  manager.triggerPossibleTask();
  guideData.guide_cat_adventure_skip = 1;
  manager.triggerPossibleTask();
  guideData.guide_cat_adventure_runaway = 1;
  expect([manager.triggerPossibleTask(), started]).toEqual([
    false,
    ['guide_cat_adventure_skip', 'guide_cat_adventure_runaway'],
  ]);
});

it('leads through feeding the first puppy, and to mating only when there are two adults', async () => {
  const dogs = [{ type: '1001', evaluate: 3 }, { type: '1003' }];
  const game = await testYard(dogs, { star: 14, dogfood_cnt: 500, guide_task: stepsDoneBefore(10017) });
  // Presses the middle of the overlay's opening, converted from the overlay's coordinates to the
  // stage's, so no target node is needed.
  const pressHole = () => {
    const { x, y, width, height } = findView(GuideView)!.unHit;
    const point = stage.globalToLocal(
      findView(GuideView)!.localToGlobal({ x: x + width / 2, y: y + height / 2 }),
    );
    touch('down', point);
    touch('up', point);
  };
  for (const id of [10017, 10018]) {
    game.until(() => !skipDialogue() && isPointing());
    game.advance(200);
    pressHole();
    game.until(() => statusOf(game, id) === FINISH);
  }
  skipDialogue();
  // Only one dog has `evaluate: 3` so far, so 10020 isn't open.
  expect([game.player.dogfood_cnt < 500, statusOf(game, 10020)]).toEqual([true, undefined]);

  giveDogs(game, { type: '1004', evaluate: 3 });
  game.advance(5000);
  // An open step isn't necessarily a running one: the second adult opens 10020 on the server, but
  // the trigger check doesn't have it running.
  expect([statusOf(game, 10020), guideProxy().guideId]).toEqual([START, null]);
});
