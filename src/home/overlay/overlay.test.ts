/*
 * Plays the building overlay through a simulated game: taps go to real nodes, the clock is
 * advanced by hand, and results are read from the screen, the client's data and the simulated
 * server's player. Each test first sets `game` by awaiting `testHome`, because the helpers below
 * read that shared variable. Several tests act on the server directly with `game.ask`, which
 * leaves the client unaware, as after a lost reply. Time must be advanced for replies and
 * animations to take effect, so the pauses are part of the scenarios.
 */
import { expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import type { Node } from '#engine';
import { drag, tap } from '#engine/input/testing';
import { skipDialogue } from '#hud/dialogue/testing';
import { PointingHand } from '#hud/guide/PointingHand';
import { NotGoldView } from '#hud/widgets';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView, openView } from '#scene/view/openView';
import type { Fault } from '#server/faults';
import { damageFurniture } from '#server/home/building/damage';
import { guideFlagsDone, stepsDoneBefore } from '#server/hud/guides/progress';
import { amountOf } from '#server/player/inventory';
import { StarMessageView } from '#social/notices/StarMessageView';
import { intercept, recordNotifications } from '#testing/notifications';
import type { TestGame } from '#testing/testGame';
import { enterHome, homeScene, testHome } from '#testing/testHome';
import { homeControl } from '../controlBar/homeControl';
import { homeData } from '../data/homeData';
import { FurnitureTicketMgr } from '../looks/FurnitureTicketMgr';
import { colorPositionsOf, type LookOption } from '../looks/options';
import { previewLook } from '../looks/previews';
import { MansionInvitationView } from '../mansion/MansionInvitationView';
import { HomeFurnitureSetView } from '../setDialog/HomeFurnitureSetView';
import { HomeGiftView } from './gifts/HomeGiftView';
import { TaskListItemType } from './tasks/taskRows';
import { colorCell, homeMap, overlay, taskButton, taskRows } from './testing';

/**
 * The piece most tests work on, and below it the step that builds it.
 */
const SOFA = 'pos_101_sofa';
const SOFA_STEP = 1010103;
const RICH = { coin: 100_000, star: 80 };

/**
 * Replaced by each test, so no helper may run before `testHome` has resolved.
 */
let game: TestGame;

/** Taps, and waits for every animation and for the pause between confirm buttons. */
function press(node: Node): void {
  tap(node);
  game.advance(2100);
}

/**
 * The first second lets the scene settle before the control bar is looked up, since the lookup
 * asserts that the bar exists.
 */
function openTasks(): void {
  game.advance(1000);
  press(homeControl()!.view.btnDoTask);
}

/**
 * Sends the click as a notification instead of tapping the map, so the piece needn't be in the
 * camera's view.
 */
function tapFurniture(prefix: string): void {
  const item = homeMap().furniture.itemAt(prefix)!;
  notify('FURNITURE_CLICKED', item);
  game.advance(500);
}

/**
 * The list holds a single fault, which the first matching command takes out. Later calls find it
 * empty and get `undefined`, so they go through normally, and other commands don't use the fault
 * up.
 */
function failOnce(command: string, kind: 'cutAfter' | 'loseReply' | 'refuse'): void {
  const faults = [{ kind } as Fault];
  game.server!.misbehave = ({ sub_cmd }) => (sub_cmd === command ? faults.shift() : undefined);
}

/**
 * Cuts the position from the id and leaves the look: `pos_101_sofa_1_a` gives `_1_a`. In these
 * tests `_1` is the plain look and `_x` that of a set.
 */
const shown = (prefix: string) =>
  homeMap().furniture.itemAt(prefix)!.furnitureInfo.posId.slice(prefix.length);
/**
 * Uses the enum's reverse mapping to turn numbers into names, so a failed comparison can be read.
 */
const rowTypes = () => taskRows().map(({ taskType }) => TaskListItemType[taskType]);
const unlockButton = () => overlay().boxUnlockColor.getChildByName('unlockBtn');

test('the first guide leads through the task button to the first step', async () => {
  game = await testHome(1010101, { guide_task: stepsDoneBefore(10001) });
  game.advance(3000);
  skipDialogue();
  openTasks();
  press(taskButton());
  game.advance(700);
  expect([game.player.home.steps, taskRows().length, overlay().progressLabel.text]).toEqual([
    [1010101],
    2,
    '33.3 %',
  ]);
  // Compares the two guide tasks with each other, so the test doesn't depend on the value that
  // stands for their status.
  expect(game.player.guide_task[10002]!.status).toBe(game.player.guide_task[10001]!.status);
});

test('a button beside a box answers the first tap, and a first colour is then still to be chosen', async () => {
  game = await testHome(SOFA_STEP, RICH);
  const opened = intercept('SHOW_WORLD_RANK');
  openTasks();
  // The rank button is pressed twice, once beside the task list and once beside the colour list.
  // Two recorded notifications mean that neither panel swallowed the tap.
  press(homeControl()!.view.boxRank);
  press(taskButton());
  press(homeControl()!.view.boxRank);
  press(colorCell(1));
  press(overlay().btnSureColor);
  expect([opened.length, game.player.home.looks[SOFA]!.paid_color]).toEqual([2, [1]]);
});

test('the sets open beside a first colour, which then comes before the next tasks', async () => {
  game = await testHome(SOFA_STEP, RICH);
  openTasks();
  press(taskButton());
  press(homeControl()!.view.boxSuite);
  game.advance(1000);
  // No look is stored for the sofa yet, so opening the sets has neither made the choice nor
  // dropped it.
  expect([game.player.home.looks[SOFA], overlay().setBox.visible]).toEqual([undefined, true]);
  press(overlay().btnCloseSets);
  openTasks();
  // The same button that opens the task list now brings back the colours, because the first choice
  // is still due.
  expect([overlay().furnishingBox.visible, overlay().upgrademodule.visible]).toEqual([true, false]);
});

test('among the sets, new furniture leads to its first colour', async () => {
  game = await testHome(SOFA_STEP, RICH);
  openTasks();
  press(taskButton());
  press(homeControl()!.view.boxSuite);
  // The first cell belongs to the sofa, which has no colour yet. Tapping it swaps the set box for
  // the list of first colours.
  press(overlay().setFurnitureList.getCell(0)!);
  expect([overlay().setBox.visible, overlay().furnishingBox.visible]).toEqual([false, true]);
  press(colorCell(1));
  press(overlay().btnSureColor);
  expect(game.player.home.looks[SOFA]!.paid_color).toEqual([1]);
});

test('a step that is too dear points to the board, and a repair comes first in the list', async () => {
  game = await testHome(1020101, { coin: 300 });
  damageFurniture(game.server!, game.player, game.as('bob').player, SOFA);
  openTasks();
  // Row 0 is the repair, so this presses the second row, whose price is more than the 300 coins.
  press(taskButton(1));
  expect(homeScene().children.some((child) => child instanceof NotGoldView)).toBe(true);
  press(overlay().labTask.parent!.parent!);
  expect(rowTypes()[0]).toBe('fix');
  press(taskButton());
  // The repair costs 170 of the 300 coins, which leaves 130, and its row is gone.
  expect([rowTypes().includes('fix'), game.player.coin]).toEqual([false, 130]);
});

test('a repair that is too dear points to the board, also where coins are sold', async () => {
  // The bag holds something to pay with other than coins, yet the outcome must be the same board.
  game = await testHome(1020101, { coin: 0, bag: { [T.FREE_DIAMOND_ITEM_TYPE]: 50 } });
  damageFurniture(game.server!, game.player, game.as('bob').player, SOFA);
  openTasks();
  press(taskButton());
  expect(homeScene().children.some((child) => child instanceof NotGoldView)).toBe(true);
});

test('closing a first choice takes the plain colour, and the next list is an ordinary one', async () => {
  game = await testHome(SOFA_STEP, RICH);
  openTasks();
  press(taskButton());
  press(colorCell(2));
  // A request for the task list must not interrupt a first choice: the previewed `_1_b` stays and
  // the list remains hidden.
  notify('TRY_OPEN_TASK_LIST');
  expect([shown(SOFA), overlay().upgrademodule.visible]).toEqual(['_1_b', false]);
  press(overlay().btnCloseColors);
  // Closing counts as choosing colour 0, so the server has it as paid and the sofa is back to its
  // plain look.
  expect([shown(SOFA), game.player.home.looks[SOFA]!.paid_color, rowTypes()]).toEqual([
    '_1',
    [0],
    ['taskFinish'],
  ]);
});

test('a first choice whose reply was lost stays, and choosing again costs nothing', async () => {
  game = await testHome(SOFA_STEP, RICH);
  openTasks();
  press(taskButton());
  // Read after the furniture was bought, so that the comparison covers the colour alone.
  const { coin } = game.player;
  // Colour 1 is set behind the client's back. The client then picks another, but must end up
  // showing what the server already holds, at no cost.
  game.ask('home/set_pos_color', { pos_id: SOFA, color: 1, mask: 1, ul_type: 1 });
  press(colorCell(2));
  press(overlay().btnSureColor);
  expect([shown(SOFA), game.player.home.looks[SOFA]!.paid_color, game.player.coin]).toEqual([
    '_1_a',
    [1],
    coin,
  ]);
});

test('a first choice that the player left halfway comes before the next tasks', async () => {
  game = await testHome(SOFA_STEP, RICH);
  // The server builds the sofa without the client's part, and entering the home again loads that
  // state. It stands for a player who left before choosing.
  game.ask('home/do_task', { sub_task_id: SOFA_STEP, op_args: [] });
  enterHome(game);
  openTasks();
  expect([overlay().furnishingBox.visible, overlay().upgrademodule.visible]).toEqual([true, false]);
  press(colorCell(1));
  press(overlay().btnSureColor);
  expect([game.player.home.looks[SOFA]!.paid_color, rowTypes()]).toEqual([[1], ['taskFinish']]);
});

test.each(['before', 'after'])(
  'new furniture keeps its free first colour if a neighbour damages another piece %s its list opens',
  async (when) => {
    game = await testHome(1020201, RICH);
    const posId = 'pos_102_flowers';
    // The damage hits the sofa and not the new flowers, so it is the repair of another piece that
    // gets in between.
    const trick = () => damageFurniture(game.server!, game.player, game.as('bob').player, SOFA);
    if (when === 'before') trick();
    openTasks();
    // Found by position, because with the damage done beforehand the repair stands first and moves
    // the other rows down.
    press(taskButton(taskRows().findIndex((row) => row.posId === posId)));
    if (when === 'after') {
      trick();
      // With the damage done meanwhile, confirming a colour has no effect on the server: the look
      // stays undefined below.
      press(colorCell(1));
      press(overlay().btnSureColor);
    }
    // Both orders must meet here, with no colour stored and the repair at the top.
    expect([game.player.home.looks[posId], rowTypes()[0]]).toEqual([undefined, 'fix']);

    // This press carries out the repair. The colour list then comes back by itself, and the first
    // choice is still open.
    press(taskButton());
    press(colorCell(1));
    press(overlay().btnSureColor);
    expect([game.player.home.looks[posId]!.paid_color, shown(posId)]).toEqual([[1], '_1_a']);
  },
);

test('the first choice waits for the notice of a star bonus', async () => {
  // With 74 stars, building the sofa brings up the star notice. The colour list has to wait until
  // that is dismissed.
  game = await testHome(SOFA_STEP, { ...RICH, star: 74 });
  openTasks();
  press(taskButton());
  expect(overlay().furnishingBox.visible).toBe(false);
  press(findView(StarMessageView)!.btnOK);
  expect(overlay().furnishingBox.visible).toBe(true);
});

test('the mansion’s letter comes once the new boat has its colour', async () => {
  game = await testHome(2090203, { coin: 1_000_000 });
  openTasks();
  press(taskButton());
  // `skipDialogue` tells whether there was a dialogue to skip. It returns false while the colours
  // are open and true after the choice, so the order of the two is fixed.
  expect([overlay().furnishingBox.visible, skipDialogue()]).toEqual([true, false]);
  press(colorCell(1));
  press(overlay().btnSureColor);
  expect([overlay().furnishingBox.visible, skipDialogue()]).toEqual([false, true]);
  game.advance(2000);
  expect(findView(MansionInvitationView)?.visible).toBe(true);
});

test('the list offers the next task if its request is refused, and a gift of one item goes to the usual pop-up', async () => {
  game = await testHome(SOFA_STEP, RICH);
  game.ask('home/do_task', { sub_task_id: SOFA_STEP, op_args: [] });
  enterHome(game);
  // Must be set before the list opens. The one refusal is used up by the first request, so the
  // later press on `nextArea` succeeds and yields a normal row.
  failOnce('next_task', 'refuse');
  openTasks();
  press(overlay().btnSureColor);
  press(taskButton());
  // Recording starts before the gift is tapped, as the flights begin with that tap. Exactly one is
  // expected, to the dog food counter, so no other item may fly.
  const flights = intercept('FLY_IMG');
  press(findView(HomeGiftView)!);
  expect(flights).toMatchObject([[{}, { resUrl: 'top_num/icon_dogfood.png' }]]);
  expect(rowTypes()).toEqual(['nextArea']);
  press(taskButton());
  expect(rowTypes()).toEqual(['normal']);

  // A reward of one item takes the other branch of `GiftShow`, which passes its continuation along
  // as a callback.
  const awards = intercept('COMMON_GET_AWARD');
  notify('SHOW_HOME_GIFT', { taskId: 10101, reward: [{ type: T.COIN, amount: 1 }], rewardType: 0 });
  game.advance(2000);
  // Nothing closes the pop-up here, so the callback is run by hand. The task list must then open
  // as it does after the gift page.
  (awards[0]![1] as { callback: { run(): void } }).callback.run();
  game.advance(500);
  expect(overlay().upgrademodule.visible).toBe(true);
});

test.each([
  ['its close button', () => tap(overlay().btnCloseColors)],
  ['the backdrop', () => tap(overlay().BlackBg)],
  ['the task list', () => notify('TRY_OPEN_TASK_LIST')],
  [
    'its close button after a trick',
    () => {
      // No piece is named for this damage. The short wait lets word of it reach the client while
      // the preview is still open.
      damageFurniture(game.server!, game.player, game.as('bob').player);
      game.advance(100);
      tap(overlay().btnCloseColors);
    },
  ],
])('a previewed colour and set leave no trace when the list gives way to %s', async (_, leave) => {
  game = await testHome(1020101, RICH);
  game.advance(4000);
  tapFurniture(SOFA);
  press(colorCell(1));
  press(colorCell(3));
  press(overlay().btnSureColor);
  // Confirming a look that hasn't been paid for neither closes the list nor drops the preview.
  expect([shown(SOFA), overlay().furnishingBox.visible]).toEqual(['_x', true]);
  leave();
  game.advance(2000);
  // The screen, the client's stored colour and the coins are all checked, since a preview could
  // linger in one of them alone.
  expect([shown(SOFA), homeData().posInfo.get(SOFA)!.color, game.player.coin]).toEqual(['_1', 0, RICH.coin]);
});

test('a preview outlasts the first choice of another piece', async () => {
  game = await testHome(1030101, RICH);
  game.advance(4000);
  const [posId] = colorPositionsOf(102) as [string];
  // Emptied on the server and in the client's copy alike, so that both regard the sofa as still
  // awaiting its first colour.
  game.player.home.looks[SOFA]!.paid_color = [];
  homeData().posInfo.get(SOFA)!.paidColor = [];
  tapFurniture(SOFA);
  press(colorCell(1));
  // A plain `tap` with a short wait, because the other preview has to start before the
  // confirmation has run its full course.
  tap(overlay().btnSureColor);
  game.advance(500);
  previewLook({ posId, color: 1, setId: '' });
  game.advance(4000);
  expect([shown(SOFA), shown(posId)]).toEqual(['_1_a', '_1_a']);
});

test("scrolling the colour list doesn't move the map", async () => {
  game = await testHome(1020101, RICH);
  game.advance(4000);
  tapFurniture(SOFA);
  game.advance(1000);
  // Copied, because the camera's position may be changed in place, and comparing an object with
  // itself would always succeed.
  const before = { ...homeMap().camera.position };
  drag(colorCell(1), -100, 0);
  expect(homeMap().camera.position).toEqual(before);
});

test('the hand points at the first reward of a score until the player has claimed one', async () => {
  game = await testHome(1020101, RICH);
  game.advance(4000);
  // Gives the indexes of the reward icons that hold a hand. An empty array from `flatMap` adds
  // nothing, so no hand at all yields `[]`.
  const pointedAt = () =>
    overlay().boxAwards.children.flatMap((icon, i) =>
      icon.children.some((node) => node instanceof PointingHand) ? i : [],
    );
  tapFurniture(SOFA);
  const first = pointedAt();
  press(overlay().btnCloseColors);
  const closed = pointedAt();
  tapFurniture(SOFA);
  press(overlay().boxAwards.children[first[0]!]!);
  // The second icon is pointed at first. Closing the list removes the hand, and after the claim,
  // worth 500 coins, it doesn't return.
  expect([first, closed, pointedAt(), game.player.coin]).toEqual([[1], [], [], RICH.coin + 500]);
});

test('a colour is paid once though its reply is lost, stays after closing, and raises the score to a reward', async () => {
  game = await testHome(1020101, RICH);
  game.advance(4000);
  tapFurniture(SOFA);
  expect(overlay().labScore.text).toBe('60/100');
  press(colorCell(2));
  // Armed after the preview and before the purchase, so that it strikes the paying request.
  failOnce('set_pos_color', 'cutAfter');
  press(unlockButton());
  game.advance(20_000);
  // After the long wait the client may or may not know of the purchase. If the button is still
  // there it is pressed again, and the player must not pay twice.
  if (overlay().boxUnlockColor.visible) press(unlockButton());
  // One charge of 4 * 340 = 1360 leaves 98,640 coins, and the stars go from 80 to 82. A second
  // charge would show in either number.
  expect([game.player.coin, game.player.star]).toEqual([RICH.coin - 4 * 340, 82]);
  press(colorCell(2));
  press(unlockButton());
  expect(Number.parseInt(overlay().labScore.text, 10)).toBeGreaterThan(60);

  const awards = intercept('COMMON_GET_AWARD');
  // The third icon is pressed twice on purpose: there must be one award and one ticket.
  const [, , ticket] = overlay().boxAwards.children;
  press(ticket!);
  press(ticket!);
  press(overlay().btnCloseColors);
  expect([shown(SOFA), awards.length, amountOf(game.server!, game.player, T.FURNITURE_TICKET)]).toEqual([
    '_1_a',
    1,
    1,
  ]);
});

test.each([
  ['brings a ticket', false],
  ['finds the ticket claimed by a request whose reply was lost', true],
])('the first tap on furniture with locked looks %s, and then opens its list', async (_, isClaimed) => {
  game = await testHome(1020101, { guide: { ...guideFlagsDone, guide_first_furniture_ticket_reward: 0 } });
  game.advance(4000);
  // Claims the ticket on the server while the client still believes it is open. The amount below
  // must be 1 in both cases, not 2.
  if (isClaimed) game.ask('home/get_first_furniture_ticket', {});
  tapFurniture(SOFA);
  expect([overlay().furnishingBox.visible, skipDialogue()]).toEqual([false, true]);
  game.advance(1000);
  expect([overlay().furnishingBox.visible, amountOf(game.server!, game.player, T.FURNITURE_TICKET)]).toEqual([
    true,
    1,
  ]);
});

test('the ticket of a colour is counted though its reply arrives in another home', async () => {
  game = await testHome(2050101, { ...RICH, bag: { [T.FURNITURE_TICKET]: 2 } });
  game.as('bob');
  game.advance(4000);
  // The visit is requested before the colour, so by the time the colour's reply arrives the home
  // on screen is no longer the player's own.
  notify('REQ_GET_HOME_INFO', { playerId: 'bob' });
  notify('REQ_SET_POS_COLOR_NET', { posId: colorPositionsOf(204)[1]!, color: 1, ul_type: 2 });
  game.advance(5000);
  const left = amountOf(game.server!, game.player, T.FURNITURE_TICKET);
  // The first value proves that a ticket was spent, the second that the client's bag agrees with
  // the server.
  expect([left < 2, PlayerProxy.getCurPlayerProxy().bag.furnitureTicket]).toEqual([true, left]);
});

test('the price of a colour of the mansion counts the tickets as soon as they arrive', async () => {
  game = await testHome('finished', { bag: { [T.MANSION_TICKET]: 0 } });
  game.advance(4000);
  tapFurniture(colorPositionsOf(401)[0]!);
  press(colorCell(1));
  // A function, so that the labels are read afresh after the sync.
  const held = () => [
    overlay().boxUnlockColor.getChildByName('boxHaozhaiTicket').getChildByName('labHaozhaiNum').text,
    overlay().haozhai1Num.text,
  ];
  expect(held()).toEqual(['0/1', '0']);
  // Changed on the server alone. The sync must update both the price and the counter without
  // another tap on the colour.
  game.player.bag[T.MANSION_TICKET] = 3;
  notify('REQ_SYNC_PROP', [T.MANSION_TICKET]);
  game.advance(500);
  expect(held()).toEqual(['3/1', '3']);
});

test('the set button opens on the colour that the tickets can buy', async () => {
  game = await testHome(2050101, { ...RICH, bag: { [T.FURNITURE_TICKET]: 2 } });
  game.advance(4000);
  press(homeControl()!.view.boxSuite);
  const { areaId, index } = FurnitureTicketMgr.getInstance().furnitureSetListRedPointData;
  const { posId, color } = overlay().setFurnitureList.array[index] as LookOption;
  // The position must be the area's second one, so this also shows that the index is followed and
  // not merely the first cell.
  expect([areaId, posId, color]).toEqual(['204', colorPositionsOf(204)[1], 1]);
  press(overlay().setFurnitureList.getCell(index)!);
  press(overlay().boxFurnitureTicket.getChildByName('unlockBtn'));
  press(overlay().btnCloseSets);
  // Once the colour is bought nothing else is within reach, and the index of -1 turns the entry's
  // badge off.
  expect([shown(posId), FurnitureTicketMgr.getInstance().furnitureSetListRedPointData.index]).toEqual([
    '_1_a',
    -1,
  ]);
});

test('previews of a set add up, and closing keeps only the piece that was bought', async () => {
  game = await testHome(1030101, { ...RICH, bag: { [T.FURNITURE_TICKET]: 2 } });
  game.advance(4000);
  const tips = recordNotifications('SHOW_TIPS');
  notify('SHOW_FURNITURE_SET', { setId: '2019_chunjie', tabAreaId: 102 });
  game.advance(500);
  const [first, second] = colorPositionsOf(102) as [string, string];
  // The second tap must not undo the first preview, so both pieces show the set at the same time.
  for (const index of [0, 1]) press(overlay().setFurnitureList.getCell(index)!);
  expect([shown(first), shown(second)]).toEqual(['_x', '_x']);
  press(overlay().boxFurnitureTicket.getChildByName('unlockBtn'));
  press(overlay().btn_switch02);
  expect(tips.at(-1)![1]).toMatchObject({ key: '_onBtnSetSwitch' });
  press(overlay().btnCloseSets);
  // The unlock button bought the piece tapped last. On closing, the other goes back to its plain
  // look.
  expect([shown(first), shown(second)]).toEqual(['_1', '_x']);
});

test.each([
  ['chunjieSetBtn', true],
  ['normalSetBtn', false],
] as const)(
  "the set dialog's tab %s leads to the set box, where a drag doesn't move the map",
  async (tab, isSet) => {
    // `as const` above keeps the tab names as literals, so `dialog[tab]` is typed as a node.
    game = await testHome(1030101, RICH);
    game.advance(4000);
    openView(HomeFurnitureSetView);
    game.advance(1000);
    const dialog = findView(HomeFurnitureSetView)!;
    press(dialog[tab]);
    press(dialog.btnDone);
    const { setFurnitureList } = overlay();
    // The box's first option must match the tab that was chosen: a piece of a set, or a colour.
    expect([dialog.destroyed, (setFurnitureList.array[0] as LookOption).isSet]).toEqual([true, isSet]);

    const before = { ...homeMap().camera.position };
    drag(setFurnitureList.getCell(0)!, 0, -200);
    expect(homeMap().camera.position).toEqual(before);
  },
);
