/*
 * Plays the adoption from the board to the reward, against the test game's own server. `enter`
 * walks to the page as a player would and then records COMMON_GET_AWARD in `awards`. A draw isn't
 * over until its reward's callback runs, which `closeAward` does, so the page's counters change
 * only after that call. Time moves only by `advance`, `until` and `skip`.
 */
import { afterEach, expect, test } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { type Handler, stage } from '#engine';
import { tap } from '#engine/input/testing';
import { controlBar } from '#hud/control/testing';
import { findView } from '#scene/view/openView';
import type { PlayerState } from '#server/State';
import { DAY } from '#server/time/days';
import { answerBox, openBox } from '#testing/answerBox';
import { badgedOn } from '#testing/entryOn';
import { giveDogs } from '#testing/giveDogs';
import { intercept } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { ActivityControlView } from '../framework/bar/ActivityControlView';
import { ActivityEntryView } from '../framework/list/ActivityEntryView';
import { littleActivityMgr } from '../framework/littleActivityMgr';
import { ActivityPopFlashSaleView } from '../framework/shop/ActivityPopFlashSaleView';
import { KingDogAdoptView } from './KingDogAdoptView';
import { KingDogTasksView } from './KingDogTasksView';

const TICKETS = T.KING_DOG_TICKET;
const CHAMPION = 50105;
/**
 * Covers the wheel's turn of 2500 ms and its settling of 200 ms, with time to spare.
 */
const SPIN = 5000;

let game: TestGame;
let awards: ReturnType<typeof intercept>;
afterEach(() => stage.destroyChildren());

/** Goes from the board to the adoption, whose gift has been offered today. */
async function enter(state: Partial<PlayerState>): Promise<KingDogAdoptView> {
  game = await testGame({ star: 220, ...state });
  // Without this the first record would bring up the offer of the gift over the page.
  game.ask('king_dog_adopt/show_daily_first_charge', {});
  game.until(() => controlBar().boxActivities.visible);
  tap(controlBar().boxActivities);
  game.advance(1000);
  const { ExistActivityList: list } = findView(ActivityEntryView)!;
  // Found by its id, so the test doesn't depend on the activity's place in the list.
  tap(
    list.getCell(
      list.array.findIndex((row) => (row as { activity_id: string }).activity_id === 'king_dog_adopt'),
    )!,
  );
  game.advance(1500);
  // Recorded only from here on, so rewards shown on the way don't count.
  awards = intercept('COMMON_GET_AWARD');
  return findView(KingDogAdoptView)!;
}

/** Enters with six better champions, one draw before the next. */
async function enterBeforeChampion(): Promise<KingDogAdoptView> {
  // The guarantee of the first level is 40, so after 39 draws the next one must win.
  const adoption = { level: 1, draws: 39, successes: 0, gift_day: 0 };
  const view = await enter({ bag: { [TICKETS]: 3 }, adoption });
  giveDogs(game, ...Array.from({ length: 6 }, () => ({ type: '1005', evaluate: 8 })));
  game.advance(1000);
  return view;
}

type Award = { data: { type: number; amount: number }[]; callback?: Handler };

/** Closes the reward that has just been shown, and returns its first item as text. */
function closeAward(): string | undefined {
  // If no reward was shown, the defaults leave `award` undefined, which is also what the function
  // returns. Tests use this to check that nothing more came.
  const [, award] = (awards.shift() ?? []) as [string?, Award?];
  award?.callback?.run();
  // Long enough for the wheel to change to the next level, which takes 1300 ms, and for the new
  // record.
  game.advance(2500);
  return award && `${award.data[0]!.type} x${award.data[0]!.amount}`;
}

test('the last draw before the guarantee adopts a champion, for which the player lets a better dog go', async () => {
  const view = await enterBeforeChampion();
  tap(view.btnAdopt);
  game.advance(1000);
  answerBox('btnCancel');
  game.advance(1000);
  // Declining the question sends no draw, so no ticket is spent.
  expect(game.player.bag[TICKETS]).toBe(3);
  const signs = () => ({ left: view.textNum.text, tickets: view.labTicketNum.text, level: view.text1.text });
  expect(signs()).toEqual({ left: '1', tickets: '3/1', level: '0/1' });
  tap(view.btnAdopt);
  game.advance(1000);
  answerBox('btnConfirm');
  game.advance(1000);
  // While the wheel turns only the ticket is gone. The other two signs would reveal the result and
  // keep their old values.
  expect({ ...signs(), awards: awards.length }).toEqual({
    left: '1',
    tickets: '2/1',
    level: '0/1',
    awards: 0,
  });
  game.advance(SPIN);
  expect(closeAward()).toBe(`${CHAMPION} x1`);
  // Now the page shows the second level: 40 draws to its guarantee, a cost of 2 tickets and 2
  // successes needed.
  expect(signs()).toEqual({ left: '40', tickets: '2/2', level: '0/2' });
  // One of the six dogs with 8 was let go for the champion, which has 7.
  expect(game.player.dogs.map(({ evaluate }) => evaluate)).toEqual([8, 8, 8, 8, 8, 7]);
});

test('the question about selling a dog goes when the round ends', async () => {
  const view = await enterBeforeChampion();
  tap(view.btnAdopt);
  game.advance(1000);
  expect(openBox()).toBeDefined();
  // Seven days later the round is over, and the question has to close along with the page.
  game.skip(7 * DAY);
  game.advance(2000);
  expect([findView(KingDogAdoptView), openBox()]).toEqual([null, undefined]);
});

test('a prize is shown even if its page closes before the wheel stops', async () => {
  const view = await enter({ bag: { [TICKETS]: 1 } });
  tap(view.btnAdopt);
  game.advance(500);
  // Only 500 ms have passed and a spin takes 2700, so the prize can't come from the wheel's
  // stopping.
  view.destroy();
  expect(closeAward()).toBeDefined();
});

test('a reward that the server grants by itself waits for the next prize, or until the page has closed', async () => {
  const view = await enter({ bag: { [TICKETS]: 1 } });
  const grant = (amount: number) => {
    const reward_list = [{ type: T.COIN, amount }];
    game.server!.push(game.userId, 'common_reward/direct_reward', { reward_list });
    game.advance(1000);
  };
  grant(5);
  expect(awards).toEqual([]);
  tap(view.btnAdopt);
  game.advance(SPIN + 1000);
  // The elements are evaluated in order: one reward is there at first, and closing it releases the
  // coins that were held, which the second call finds.
  expect([awards.length, closeAward(), closeAward()]).toEqual([1, expect.any(String), `${T.COIN} x5`]);
  grant(6);
  expect(awards).toEqual([]);
  tap(findView(ActivityControlView)!.btnBack);
  game.advance(1000);
  expect(closeAward()).toBe(`${T.COIN} x6`);
  // With the page gone nothing is held any more, so this reward shows without a draw.
  grant(7);
  expect(closeAward()).toBe(`${T.COIN} x7`);
});

test('without tickets nothing is drawn, the button stays usable and a pack is offered', async () => {
  const view = await enter({});
  // The second round shows that a refused draw gives the button back.
  for (const _ of [1, 2]) {
    tap(view.btnAdopt);
    game.advance(1000);
    tap(findView(ActivityPopFlashSaleView)!.btnClose);
    game.advance(1000);
  }
  expect({ draws: game.player.adoption.draws, awards }).toEqual({ draws: 0, awards: [] });

  // No pack is offered for draws that the day doesn't have.
  Object.assign(game.player.gamble_auth, { GoldenDog: { cnt: 10 } });
  tap(view.btnAdopt);
  game.advance(1000);
  expect(findView(ActivityPopFlashSaleView)).toBeNull();
});

test('a task pays its ticket once, and what wasn’t claimed comes the next day', async () => {
  const view = await enter({});
  game.player.wheels += 40;
  const open = () => {
    tap(view.btnTask);
    game.advance(1000);
    return findView(KingDogTasksView)!;
  };
  const tasks = open();
  const claim = tasks.taskLists.getCell(0)!.getChildByName('btnClaim')!;
  // The second tap comes before any time has passed, and still only one ticket may be paid.
  tap(claim);
  tap(claim);
  // The new list is delayed by 2000 ms, so the button that is gone after 1000 ms was hidden by the
  // claim itself.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'query_task_info' ? { kind: 'delayReply', ms: 2000 } : undefined;
  game.advance(1000);
  expect(claim.visible).toBe(false);
  expect([closeAward(), closeAward(), view.labTicketNum.text]).toEqual([`${TICKETS} x1`, undefined, '1/1']);
  game.server!.misbehave = () => undefined;
  tap(tasks.btnClose);
  game.skip(DAY);
  game.advance(1000);
  open();
  // Of the other finished tasks one ticket arrives as a reward a day later, which makes 2 with the
  // one claimed before.
  expect([closeAward(), game.player.bag[TICKETS]]).toEqual([`${TICKETS} x1`, 2]);
});

test('a task that is finished on the board marks the way to its ticket', async () => {
  const view = await enter({});
  // Clears the marks of all activities first, so that a later mark can only come from the task.
  for (const { activity_id } of littleActivityMgr.getInstance().digest_data.activity_list)
    game.ask('little_activity/activity_user_info', { activity_id, need_cancel_red: 1 });
  const isMarked = () => badgedOn(controlBar(), 'little_activities') !== undefined;
  view.closeView();
  game.advance(3000);
  expect(isMarked()).toBe(false);
  // Five more turns on the board finish a task, and the mark has to appear without the page being
  // opened again.
  game.player.wheels += 5;
  game.until(isMarked);
});
