import { expect, it } from 'vitest';
import { GameLanguage } from '#config/GameLanguage';
import { ColorDoBoxUnlockWay } from '#config/home/colors';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { tap } from '#engine/input/testing';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import { allSteps } from '#server/home/building/buildUpTo';
import { intercept, recordNotifications } from '#testing/notifications';
import { enterScene, type TestGame } from '#testing/testGame';
import { homeScene, testHome } from '#testing/testHome';
import { HomeChooseView } from '../areaChoice/HomeChooseView';
import { homeData } from '../data/homeData';
import { REASON } from '../data/rules';
import { MansionManager } from '../mansion/MansionManager';
import { changeViewHouse } from './houses';
import { sendRequestDoTask } from './steps';
import { sendReqGetTaskReward } from './tasks';

const REPLY = 200;
const bag = () => PlayerProxy.getCurPlayerProxy().bag;

function chooseArea(game: TestGame, index: 0 | 1): void {
  game.until(() => findView(HomeChooseView) !== null);
  game.advance(500);
  const view = findView(HomeChooseView)!;
  const box = view.boxOption2.visible ? view.boxOption2 : view.boxOption1;
  tap(box.getChildByName('qipao').getChildByName(view.boxOption2.visible ? `btnSure${index}` : 'btnSure0')!);
  game.advance(500);
}

/** Plays the shown house to its end, always choosing the last area on offer. */
function buildHouse(game: TestGame): void {
  const home = homeData();
  for (;;) {
    const task = home.shownTask!;
    for (const { subTaskId } of task.subTask.values()) sendRequestDoTask(subTaskId);
    game.advance(REPLY);
    if (!home.hasReward()) continue;
    sendReqGetTaskReward(task.taskId);
    game.advance(REPLY);
    if (home.houseFinished) return;
    const choosesArea = home.areaFinished;
    notify('REQ_NEXT_TASK');
    game.advance(REPLY);
    if (choosesArea && home.houseId === 4) notify('CHOOSE_MANSION_AREA', home.areaId + 1);
    else if (choosesArea) chooseArea(game, 1);
    game.advance(REPLY);
    expect(home.shownTaskId).not.toBe(task.taskId);
  }
}

it('leads from the first step to the last of the mansion', { timeout: 30_000 }, async () => {
  const game = await testHome(1010101, {
    coin: 4_000_000,
    star: 100,
    bag: { [T.MANSION_TICKET]: 50, [T.ADV_MANSION_TICKET]: 5 },
  });
  // The pages that would wait for the player are left out.
  const stories = intercept(
    'TRIGGER_DIALOG',
    'SHOW_STAR_BUFF_MSG',
    'COMMON_GET_AWARD',
    'OPEN_MANSION_INVITATION',
    'SHOW_CHOOSE_MANSION_AREA',
  );
  const gifts = recordNotifications('SHOW_HOME_GIFT');
  buildHouse(game);
  expect(game.player.home.areas).toEqual([101, 102, 104, 105, 106, 103]);
  expect(gifts.map(([, gift]) => (gift as { rewardType: number }).rewardType).filter(Boolean)).toEqual([
    1, 1, 1, 1, 1, 2,
  ]);
  expect(homeData().shares.houseShare).toBe(true);

  for (const house of [2, 3]) {
    notify('REQ_UNLOCK_NEW_HOUSE', house - 1);
    notify('REQ_UNLOCK_NEW_HOUSE', house - 1);
    game.advance(REPLY);
    expect(homeData().maxHouseId).toBe(house);
    changeViewHouse(house);
    enterScene(game);
    notify('REQ_QUERY_AREA');
    chooseArea(game, 0);
    expect(homeScene().homeMap!.markers.masks.has(house * 100 + 1)).toBe(false);
    buildHouse(game);
  }

  notify('SHOW_MANSION_LETTER');
  game.advance(REPLY);
  notify('MARK_MANSION_OPEN');
  game.advance(REPLY);
  expect(MansionManager.getInstance().data).toMatchObject({ invitation_icon_visible: 0 });
  changeViewHouse(4);
  enterScene(game);
  buildHouse(game);

  game.advance(3000);
  expect(game.player.home.steps.toSorted()).toEqual(allSteps(game.server!).toSorted());
  expect([game.player.star, bag().star]).toEqual([430, 430]);
  const told = stories.map(([, body]) => (body as { mainId?: string })?.mainId);
  expect(told).toEqual(expect.arrayContaining(['70001', '70002', '70003']));
});

it('charges a step once, whatever happens to the reply, and catches up with one that was already done', async () => {
  const game = await testHome(1010101, { coin: 1000, star: 60 });
  const done = recordNotifications('DO_TASK_RET');
  const faults = [{ kind: 'cutAfter' } as const];
  game.server!.misbehave = (request) => (request.sub_cmd === 'do_task' ? faults.shift() : undefined);
  sendRequestDoTask(1010101);
  game.until(() => done.length === 1);
  game.advance(3000);
  game.ask('home/do_task', { sub_task_id: 1010102, op_args: [] });
  sendRequestDoTask(1010102);
  game.advance(4000);
  expect([done.length, game.player.coin, bag().coin, bag().star]).toEqual([2, 1000 - 180 - 260, 560, 62]);
});

it('says why a step is refused', async () => {
  const game = await testHome(1010101, { coin: 10, star: 60 });
  const shown = intercept('NOT_ENOUGH_MONEY', 'SHOW_TIPS', 'SHOW_MSG');
  sendRequestDoTask(1010101);
  sendRequestDoTask(1020101);
  game.advance(REPLY);
  expect(shown).toEqual([
    ['NOT_ENOUGH_MONEY', 1010101],
    ['SHOW_TIPS', { text: GameLanguage.getTextById(REASON.notCurrentTask) }],
  ]);
});

it('keeps a gift claimable when its request is refused', async () => {
  const game = await testHome(1010101, { star: 60 });
  intercept('SHOW_MSG');
  sendReqGetTaskReward(10101);
  game.advance(REPLY);
  expect(homeData().hasReward()).toBe(true);
});

it('gives the first colour free, stars for a further one, and nothing for one that is owned', async () => {
  const game = await testHome(1020101, { coin: 100_000, star: 60 });
  const posId = Object.keys(game.player.home.looks)[0]!;
  const price =
    game.server!.table('home/color_pos')[posId]!.iPrice *
    game.server!.table('global/args').UNLOCK_COLOR_PRICE_RATIO!;
  game.player.home.looks[posId]!.paid_color = [];
  homeData().posInfo.get(posId)!.paidColor = [];
  const changes = recordNotifications('UPDATE_TASK_POS_COLOR_NET');
  for (const color of [1, 2, 1]) {
    notify('REQ_SET_POS_COLOR_NET', { posId, color, ul_type: ColorDoBoxUnlockWay.useCoin });
    game.advance(3000);
  }
  expect(changes.map(([, change]) => change)).toMatchObject([
    { isFirstSelect: true, isNew: false },
    { isFirstSelect: false, isNew: true, cost: [{ type: T.COIN, amount: price }, { amount: 0 }] },
    { isFirstSelect: false, isNew: false },
  ]);
  expect([bag().coin, bag().star, homeData().posInfo.get(posId)!.paidColor]).toEqual([
    100_000 - price,
    62,
    [1, 2],
  ]);
});

it('unlocks a set for its tickets, and shows why another is refused', async () => {
  const game = await testHome(1020101, { star: 80, bag: { [T.FURNITURE_TICKET]: 5 } });
  const pieces = Object.values(game.server!.table('home/set'));
  const [mine, closed] = [101, 102].map((area) => pieces.find((piece) => piece!.cArea === area)!);
  const shown = intercept('UPDATE_TASK_POS_SET_NET', 'SHOW_TIPS');
  for (const { iLogicPos: posId, cSetId: setId } of [mine!, closed!, mine!]) {
    notify('REQ_SET_POS_SET_NET', [{ posId, setId }]);
    game.advance(3000);
  }
  expect(shown.map(([, body]) => body)).toMatchObject([
    { key: '__unlock_set_success' },
    { isNewSet: true, setId: mine!.cSetId },
    { key: '__updateTaskPosSetNetRetErrMsg' },
    { isNewSet: false },
  ]);
  expect([bag().getItemAmount(T.FURNITURE_TICKET), bag().star]).toEqual([
    5 - mine!.cCostAmount,
    80 + mine!.cGetStar,
  ]);
});
