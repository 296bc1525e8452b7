/*
 * Plays the level board through its HUD against a test server: wheels, strength, the auto button,
 * the lottery, small goals, the fate link and the bank reminder. Each test that needs a board
 * calls start, which replaces the shared game, and then moves the clock by hand, so nothing
 * happens between two steps unless a test advances time. Many checks compare the client's view
 * with game.player, the server's own state, and some tests change that state directly to set up a
 * situation.
 */
import { expect, it } from 'vitest';
import { FateLinkState } from '#activity/fateLink/enums';
import type { FateLinkProgress } from '#activity/fateLink/wire';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { getRunningScene } from '#core/scene/currentScene';
import { Now } from '#core/serverTime';
import { clock, FrameAnimation } from '#engine';
import { tap } from '#engine/input/testing';
import { homeControl } from '#home/controlBar/homeControl';
import { controlBar } from '#hud/control/testing';
import { AD_POS } from '#platform/AD_POS';
import { PlayerProxy } from '#player/PlayerProxy';
import { BaseUIView } from '#scene/view/BaseUIView';
import { isSceneCovered } from '#scene/view/PopUpQueue';
import { levelRow } from '#server/board/levels/track';
import type { PlayerState } from '#server/State';
import { DAY } from '#server/time/days';
import { giveDogs } from '#testing/giveDogs';
import { intercept, recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { enterHome } from '#testing/testHome';
import { ShowMsg } from '#ui/message/ShowMsg';
import { getFruitConfig } from '../orders/fruits';
import { clearWheel, getRunningBoard, levelHud as hud, isBoardReady, missWheel, throwAll } from '../testing';
import { ShootItemType } from '../turn/enums';
import { turntableData } from '../turn/TurntableData';
import { getRewardID } from './smallGoal/rules';

let game: TestGame;

/**
 * The given state is spread last, so it replaces whole entries of the defaults. The wait also
 * accepts the lottery page, because a player with a lottery chance in the bag gets that page
 * before any board is ready.
 */
async function start(main: number, sub: number, state?: Partial<PlayerState>): Promise<void> {
  game = await testGame({ star: 60, coin: 0, strength: 10, levels: { main, sub, skipped: 0 }, ...state });
  game.until(() => isBoardReady() || hud().boxSuccess01.visible);
  clock.advance(500);
}

function nextTurn(): void {
  game.until(isBoardReady);
  clock.advance(500);
}

/** The counter, and the dots as lit (o) or dark (.). */
function track(): string {
  // On the second of three sub-levels of level 2, this reads '2 oo.'.
  const box = hud().box_bottom;
  const dots = box
    .getChildByName('point')
    .children.map((dot) => (dot.getChildByName('light')!.visible ? 'o' : '.'));
  return `${box.getChildByName('level').text} ${dots.join('')}`;
}

/** Whether coins burst out of the wheel. */
const isCelebrating = () =>
  hud().field.children.some((node) => node instanceof FrameAnimation && node.visible);

/**
 * Denies the next request with this name and then restores normal service by replacing itself.
 * There is one such slot, so a second call before the first has struck takes its place.
 */
const failOnce = (name: string) => {
  game.server!.misbehave = ({ sub_cmd }) => {
    if (sub_cmd !== name) return;
    game.server!.misbehave = () => undefined;
    return { kind: 'control', ctrl: { type: 'sys', sub_type: 'cmd_denied' } };
  };
};

it('a cleared wheel is a sub-level, a failed one costs strength, and a main level ends with its box', async () => {
  await start(2, 2);
  expect([track(), hud().reach_2.hasBegun]).toEqual(['2 oo.', false]);
  // The missed wheel costs one of the 10 points of strength. The sub-level stays, so the dots must
  // read the same on the next turn.
  missWheel();
  game.until(() => hud().boxFailure.visible);
  clock.advance(100);
  expect([PlayerProxy.getCurPlayerProxy().bag.strength, isCelebrating()]).toEqual([9, false]);
  nextTurn();
  expect([track(), game.player.strength]).toEqual(['2 oo.', 9]);
  clearWheel();
  game.until(isCelebrating);
  nextTurn();
  clearWheel();
  game.until(() => hud().success_Loop.isPlaying);
  // The success page has to wait for the player: after three more seconds it still covers the
  // scene, and no board is ready.
  clock.advance(3000);
  expect([isBoardReady(), isSceneCovered(), hud().textTitle1.text]).toEqual([false, true, '通过第2关']);
  tap(hud().boxSuccess.getChildByName('btnDone'));
  game.until(() => hud().reach_2.isPlaying);
  nextTurn();
  const { bag } = PlayerProxy.getCurPlayerProxy();
  // Clearing both wheels cost no strength, so it is still 9. The client's coins must equal the
  // server's, with none left over as virtual coins.
  expect([track(), bag.strength, bag.coin, bag.virtualCoins]).toEqual(['3 o....', 9, game.player.coin, 0]);
});

it('the last point of strength can be played after a save, and failed requests lose no turn', async () => {
  await start(1, 1, { strength: 1, strength_time: 2e9 });
  tap(getRunningBoard()!);
  clock.advance(500);
  // Hiding the game saves the one hit so far. The commit that follows is denied, and the turn that
  // comes back is the saved one: the strength is still there, and the wheel holds one knife.
  notify('PLATFORM_ON_HIDE');
  notify('PLATFORM_ON_SHOW');
  clock.advance(100);
  failOnce('commit_challenge_result');
  missWheel();
  game.until(isBoardReady);
  expect([game.player.strength, game.player.coin, turntableData().hitKnifeList.length]).toEqual([1, 0, 1]);
  // This time the commit gets through and the query after it is denied. The retry must still bring
  // a new, empty wheel, and the last point of strength is now spent.
  failOnce('query_challenge_info');
  missWheel();
  nextTurn();
  expect([game.player.strength, turntableData().hitKnifeList]).toEqual([0, []]);
});

it('fruit is counted if the player leaves in the moment of the last hit', async () => {
  await start(1, 1);
  const data = turntableData();
  // Every item on the wheel becomes the same fruit, for the client and the server alike, so it
  // doesn't matter which ones the knives hit.
  data.crowntype_list = game.player.box!.itemtype_list = data.crownList.map(() => ShootItemType.FRUIT1);
  giveDogs(game, { type: '1001' });
  game.until(() => controlBar().btn_breed.visible);
  throwAll();
  // The player leaves right after the last throw, without waiting for the turn to be committed.
  // The fruit must reach the bag all the same.
  tap(controlBar().btn_breed);
  game.advance(3000);
  const [apple] = Object.values(getFruitConfig()).map((fruit) => fruit!.iItem);
  expect(PlayerProxy.getCurPlayerProxy().bag.getItemAmount(apple!)).toBe(1);
});

it('without strength and ads, a throw leads to the offer of a share at once', async () => {
  await start(1, 1, { strength: 0, strength_time: 2e9 });
  // Uses up the ads for this position, so that a share is all that is left to offer.
  PlayerProxy.getCurPlayerProxy().records.updateViewAdData(AD_POS.NO_STRENGTH_AD, 5);
  const offers = intercept('SHOW_STRENTH_SHARE');
  tap(getRunningBoard()!);
  // The clock isn't advanced after the tap, so the offer has to come within the tap itself.
  expect(offers).toEqual([['SHOW_STRENTH_SHARE']]);
});

it('the auto button throws from turn to turn, until a tap turns it off', async () => {
  await start(30, 1);
  tap(controlBar().btn_auto);
  game.until(() => game.player.wheels === 3 && isBoardReady());
  tap(controlBar());
  // Gives a knife that is already on its way time to land before the count is taken.
  clock.advance(300);
  const left = turntableData().curKnifeCount;
  clock.advance(2000);
  // The count must be above 0, or it would stay the same merely because the wheel had run out of
  // knives.
  expect([left > 0, turntableData().curKnifeCount]).toEqual([true, left]);
});

it.each([
  ['a message', () => ShowMsg('News')],
  [
    'an introduction',
    () => notify('FIRST_OBTAIN_ITEM', { guide_id: 10038, guide_index: 0, item_type: T.COMMON_PET_TICKET }),
  ],
  ['the shop', () => notify('SHOW_MARKET_VIEW')],
])('the auto button pauses behind %s, and then goes on', async (_, open) => {
  await start(30, 1);
  const thrown = recordNotifications('KNIFE_SHOOT');
  tap(controlBar().btn_auto);
  game.until(() => thrown.length > 0);
  open();
  game.until(isSceneCovered);
  // Copies the two numbers. The player and the list of throws go on changing, so comparing them
  // with themselves later would prove nothing.
  const [{ strength }, { length }] = [game.player, thrown];
  clock.advance(20_000);
  expect({ strength: game.player.strength, thrown: thrown.length }).toEqual({ strength, thrown: length });

  // Loops over a copy, so that destroying a page can't disturb the loop if it changes the list of
  // views.
  for (const page of [...getRunningScene()!.views])
    if (page instanceof BaseUIView && page.coversScene) page.destroy();
  game.until(() => thrown.length > length);
});

it('levels that an event has won count up on the next turn, and count for the goal and the next box', async () => {
  await start(20, 1);
  // Puts the player on the last sub-level of level 22, with two levels won by an event since level
  // 20. One cleared wheel is then enough to finish level 22.
  Object.assign(game.player.levels, { sub: levelRow(game.server!, 22).iSubLevels, skipped: 2 });
  game.player.small_goals.from = 20;
  const shown = recordNotifications('UPDATE_NCMAININFO_MAIN_LEVEL');
  // Any finished turn will do here, because the skipped levels arrive with the query for the next
  // one. The counter must then pass through 21 and 22, instead of jumping to the end.
  missWheel();
  clock.advance(4000);
  expect([shown.map(([, level]) => level), game.player.levels.main]).toEqual([[21, 22], 22]);
  expect(hud().boxDonutRewards.getChildByName('Available').visible).toBe(true);
  clearWheel();
  game.until(() => hud().boxSuccess.visible);
  expect(hud().textTitle1.text).toBe('通过第22关');
});

/**
 * Returns the chest's button, not the chest. The button is hidden once its chest has been drawn,
 * so its visibility tells whether the chest can still be opened.
 */
const chest = (n: 1 | 2 | 3) => hud().boxSuccess01.getChildByName(`box${n}`).getChildByName('btnBuy');

it('the lottery draws one chest at a time, survives failures, and skips a level per ticket', async () => {
  await start(4, 5, { diamond_cnt: 20 });
  clearWheel();
  game.until(() => hud().success_Loop.isPlaying);
  tap(hud().boxSuccess.getChildByName('btnDone'));
  game.until(() => hud().boxSuccess01.visible);
  clock.advance(500);
  expect([hud().boxAwardMine.visible, isSceneCovered()]).toEqual([false, true]);
  // A denied draw must give the button back, so that the player can try again.
  failOnce('draw_lottery');
  tap(chest(1));
  game.until(() => chest(1).visible);
  failOnce('query_crown_draw_lottery_info');
  // Two taps in a row, with no time between them, may lead to one draw only. It is the free one,
  // so the 20 diamonds remain. The denied info request mustn't block the page either.
  tap(chest(1));
  tap(chest(2));
  game.until(() => hud().boxAwardMine.visible);
  expect([game.player.level_lottery.length, game.player.diamond_cnt, chest(1).visible]).toEqual([
    1,
    20,
    false,
  ]);
  // The second chest takes 10 of the 20 diamonds. The tap on the third changes nothing.
  for (const n of [2, 3] as const) {
    tap(chest(n));
    clock.advance(2500);
  }
  // The third chest costs more than is left.
  expect([game.player.level_lottery.length, hud().labDiamond.text, chest(3).visible]).toEqual([
    2,
    '10',
    true,
  ]);
  // The number of tickets is read from the page, so the expected levels follow from it. Level 4
  // has been cleared, so the count starts at 5: three tickets would give 5, 6, 7 and 8.
  const tickets = Number(hud().boxAwardMine.getChildByName('boxGoods01').getChildByName('goodsNum').text);
  const shown = recordNotifications('UPDATE_NCMAININFO_MAIN_LEVEL');
  tap(hud().boxAwardMine.getChildByName('btnDone'));
  nextTurn();
  clock.advance(2000);
  expect(shown.map(([, level]) => level)).toEqual(Array.from({ length: tickets + 1 }, (_, i) => 5 + i));
  expect([game.player.bag[T.QUICK_PASSLEVEL_LOTTERY_ITEM], isSceneCovered()]).toEqual([0, false]);
});

it('a lottery chance in the bag opens on entering, and the server rejects what its rules do not allow', async () => {
  await start(1, 1, { diamond_cnt: 20, bag: { [T.QUICK_PASSLEVEL_LOTTERY_ITEM]: 1 } });
  const draw = (box_id: number) => game.ask('crown_draw_lottery/draw_lottery', { box_id, user_id: '' });
  // Without a draw there is nothing to conclude, so the server refuses.
  expect(game.ask('crown_draw_lottery/conclude_draw', {})).toHaveProperty('reason');
  // The draws run from left to right, and each depends on those before it. The first is free, the
  // same box can't be drawn twice, the second box is paid for with diamonds, and the third costs
  // more than is left.
  expect([draw(0), draw(0), draw(1), draw(2)]).toMatchObject(
    [0, 32, 0, 32].map((ret_code) => ({ ret_code })),
  );
});

it('a small goal names its level, is claimed once, and starts again the next day', async () => {
  await start(2, 3);
  const box = hud().boxDonutRewards;
  // A function, because the labels change during the test and have to be read again each time.
  const labels = () => [
    box.getChildByName('Available').visible,
    box.getChildByName('Checkpoint').text,
    box.getChildByName('Num').text,
  ];
  const tips = recordNotifications('SHOW_TIPS');
  // At level 2 the goal of level 3 isn't reached, so a tap explains the condition. The server must
  // refuse the claim too, whatever the client does.
  tap(box);
  expect([labels(), tips[0]?.[1]]).toEqual([
    [false, '第3关', 'X1000'],
    { text: '通过3关解锁', key: 'smallgoal' },
  ]);
  expect(game.ask('small_goal/get_small_goal_reward', { box_id: 1 })).toHaveProperty('reason');
  // Raises the level on the server alone. The client learns of it from the query that follows the
  // missed wheel.
  game.player.levels.main = 4;
  missWheel();
  nextTurn();
  expect(labels()[0]).toBe(true);
  const { coin } = game.player;
  failOnce('get_small_goal_reward');
  // The first tap is denied, the second claims the reward, and the third meets the next goal,
  // which level 4 doesn't reach. The coins may therefore rise by 1000 once.
  for (let i = 0; i < 3; i++) {
    tap(box);
    clock.advance(1100);
  }
  expect([labels(), PlayerProxy.getCurPlayerProxy().bag.coin]).toEqual([
    [false, '第5关', 'X20'],
    coin + 1000,
  ]);
  expect(game.ask('small_goal/get_small_goal_reward', { box_id: 1 })).toHaveProperty('reason');
  game.player.levels.main = 6;
  missWheel();
  nextTurn();
  expect(labels()[0]).toBe(true);
  // A new day clears the claimed boxes, even with a reward waiting. The first goal is then level
  // 7, one above the player's level 6, just as it was level 3 at level 2.
  game.skip(DAY);
  game.until(() => labels()[0] === false);
  expect(game.ask('small_goal/query_small_goal_info', {})).toMatchObject({
    unlock_box: [],
    next_box: { id: 1, level: 7 },
  });
});

it.each([
  [100, [], 1],
  [99, [], undefined],
  [105, [], 2],
  [104, [], 5],
  [104, ['dog_adventure'], 4],
  [102, ['dog_adventure', 'cat_adventure'], 3],
])('box %i during %j holds reward %s', (id, running, reward) => {
  const repeated = [
    { iBoxId: 101, arrReward: [2, 9] },
    { iBoxId: 102, arrReward: [3, 4, 5] },
  ];
  // Box 100 has a row of its own, and later boxes take turns with the two repeated rows: 104 uses
  // the row of 102, and 105 that of 101. From [3, 4, 5], box 104 gives 5 with no event running and
  // 4 during the dog adventure, while both adventures give box 102 its 3. Box 99 comes before all
  // rows and has no reward.
  expect(getRewardID(id, [{ iBoxId: 100, arrReward: [1] }], repeated, running)).toBe(reward);
});

it('the fate-link box follows the link, and does not flood the server after a deadline', async () => {
  await start(1, 1);
  const { boxLink, linkTime, left02, right02 } = hud();
  const heard = intercept('REQ_FATE_LINK_STATE', 'SHOW_FATE_LINK_TASK_VIEW');
  intercept('REQ_FATE_LINK_TASK_INFO');
  // The search began 58 seconds ago and the label shows 2 seconds left, so the deadline passes
  // within the three seconds of the loop below.
  const matching = { state: FateLinkState.Matching, find_teammate_start_time: Now() / 1000 - 58 };
  notify('REQ_FATE_LINK_STATE_RET', matching);
  expect([boxLink.visible, boxLink.mouseEnabled, linkTime.text]).toEqual([true, false, '00:02']);
  for (let i = 0; i < 30; i++) {
    clock.advance(100);
    // Answers with the same outdated state each time. A HUD that asked again at once would fill
    // the list, but one request is all that may appear.
    if (heard.length > 0) notify('REQ_FATE_LINK_STATE_RET', matching);
  }
  // Taking the entries out also empties the list, so the last check sees nothing but the tap on
  // the heart.
  expect(heard.splice(0)).toHaveLength(1);
  const progress = (player_id: string, finished_cnt: number) => ({
    player_info: { player_id } as FateLinkProgress['player_info'],
    finished_cnt,
    total_task_cnt: 5,
    popularity: 0,
  });
  const players = { send_info: progress('pal', 1), receive_info: progress(game.userId, 3) };
  notify('REQ_FATE_LINK_TASK_INFO_RET', {
    state: FateLinkState.ProcessingTask,
    end_time: Now() / 1000 + 3725,
    ...players,
  });
  // The point (25, 45) is the middle of a 50 by 90 half. The partner's 1 of 5 tasks doesn't fill
  // the left half that far, but the player's 3 of 5 fills the right one past it.
  expect([linkTime.text, left02.shows(25, 45), right02.shows(25, 45)]).toEqual(['02:05', false, true]);
  tap(boxLink.getChildByName('btnLink'));
  expect(heard).toEqual([['SHOW_FATE_LINK_TASK_VIEW', { viewType: 2 }]]);
});

it('requests the fate link on entry', async () => {
  await start(1, 1);
  enterHome(game);
  game.advance(1000);
  // Recording starts while the player is at home, so the requests of the first entry don't count.
  const sent = recordNotifications('REQ_FATE_LINK_STATE', 'REQ_FATE_LINK_TASK_INFO');
  tap(homeControl()!.view.btnFeidao);
  game.until(() => sent.length > 0);
  expect(sent).toEqual([['REQ_FATE_LINK_STATE'], ['REQ_FATE_LINK_TASK_INFO']]);
});

it('shows one reminder when the bank fills up during play', async () => {
  await start(1, 1);
  // Finds the tips by the key that the reminder gives them. Both stores use the same key, which is
  // why a full bank may show one tip and not two.
  const tips = () => getRunningScene()!.children.filter(({ childName }) => childName === 'bank full');
  giveDogs(game, { type: '1001', evaluate: 3 });
  notify('REQ_PET_BANK_INFO');
  game.advance(1000);
  expect(tips()).toHaveLength(0);
  // A day is enough for the dogs to fill the bank, which had no reminder a moment ago.
  game.skip(DAY);
  game.until(() => tips().length > 0);
  expect(tips()).toHaveLength(1);
});
