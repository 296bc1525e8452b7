/*
 * Plays steps, gifts, colours and sets against a test server. Each test builds its own home with
 * `testHome`, sends a request or a notification, and moves the game's clock on until the reply has
 * been handled. It then compares the notifications it caught, the amounts in the bag or the home's
 * model with what is expected.
 */
import { expect, it } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { PlayerProxy } from '#player/PlayerProxy';
import { textReason } from '#server/refusals';
import { intercept, recordNotifications } from '#testing/notifications';
import { testHome } from '#testing/testHome';
import { homeData } from '../data/homeData';
import { REASON } from '../data/rules';
import { ColorDoBoxUnlockWay } from '../tables/colors';
import { sendRequestDoTask } from './steps';
import { sendReqGetTaskReward } from './tasks';

/**
 * How far the clock moves for a plain reply. Tests that send several requests or lose a reply move
 * it further.
 */
const REPLY = 200;
const bag = () => PlayerProxy.getCurPlayerProxy().bag;

it('charges a step once, whatever happens to the reply, and catches up with one that was already done', async () => {
  const game = await testHome(1010101, { coin: 1000, star: 60 });
  const done = recordNotifications('DO_TASK_RET');
  // Holds a single fault. `shift` takes it for the first `do_task`, and later requests get
  // undefined, so they run normally.
  const faults = [{ kind: 'cutAfter' } as const];
  game.server!.misbehave = (request) => (request.sub_cmd === 'do_task' ? faults.shift() : undefined);
  sendRequestDoTask(1010101);
  game.until(() => done.length === 1);
  game.advance(3000);
  // Does the step on the server without the client's code, so that the request after it meets a
  // step that is already done.
  game.ask('home/do_task', { sub_task_id: 1010102, op_args: [] });
  sendRequestDoTask(1010102);
  game.advance(4000);
  // The steps cost 180 and 260, so 1000 coins become 560 on the server and in the bag alike. A
  // second charge for either step would leave less.
  expect([done.length, game.player.coin, bag().coin, bag().star]).toEqual([2, 1000 - 180 - 260, 560, 62]);
});

it('says why a step is refused', async () => {
  const game = await testHome(1010101, { coin: 10, star: 60 });
  const shown = intercept('NOT_ENOUGH_MONEY', 'SHOW_TIPS', 'SHOW_MSG');
  sendRequestDoTask(1010101);
  // This step belongs to another task than the current one, so it is refused for that reason and
  // not for the coins.
  sendRequestDoTask(1020101);
  game.advance(REPLY);
  expect(shown).toEqual([
    ['NOT_ENOUGH_MONEY', 1010101],
    ['SHOW_TIPS', { text: textReason(REASON.notCurrentTask) }],
  ]);
});

it('keeps a gift claimable when its request is refused', async () => {
  const game = await testHome(1010101, { star: 60 });
  intercept('SHOW_MSG');
  sendReqGetTaskReward(10101);
  game.advance(REPLY);
  // The gift must still be in the model, or the player could not claim it later.
  expect(homeData().hasReward()).toBe(true);
});

it('gives the first colour free, stars for a further one, and nothing for one that is owned', async () => {
  const game = await testHome(1020101, { coin: 100_000, star: 60 });
  const posId = Object.keys(game.player.home.looks)[0]!;
  const price =
    game.server!.table('home/color_pos')[posId]!.iPrice *
    game.server!.table('global/args').UNLOCK_COLOR_PRICE_RATIO!;
  // Server and model are both emptied. The model decides whether the request is marked as a first
  // choice, and the server's record has to agree with it.
  game.player.home.looks[posId]!.paid_color = [];
  homeData().posInfo.get(posId)!.paidColor = [];
  const changes = recordNotifications('UPDATE_TASK_POS_COLOR_NET');
  // Colour 1 is the free first choice, 2 is bought, and going back to 1 finds it owned.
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
  // The piece from area 101 can be bought in this home, while the one from 102 is refused.
  const [mine, closed] = [101, 102].map((area) => pieces.find((piece) => piece!.cArea === area)!);
  const shown = intercept('UPDATE_TASK_POS_SET_NET', 'SHOW_TIPS');
  for (const { iLogicPos: posId, cSetId: setId } of [mine!, closed!, mine!]) {
    notify('REQ_SET_POS_SET_NET', [{ posId, setId }]);
    game.advance(3000);
  }
  // Three rounds give four entries: a tip and a change for the purchase, a tip for the refusal,
  // and a change alone for the set that is already owned.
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
