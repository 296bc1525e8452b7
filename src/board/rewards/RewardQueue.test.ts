/*
 * Checks the order in which a finished turn's rewards and the items waiting in the bag are
 * presented, and when the next turn may start. Each test gets its own game from endTurn, hands in
 * rewards or resumes the turn, and then alternates between reading what was presented and sending
 * the notification that ends a presentation. Interactive events are intercepted, so the queue
 * waits until the test ends them.
 */
import { expect, it } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import type { ItemAmount } from '#config/items';
import { notify } from '#core/GameFacade';
import { clock } from '#engine';
import { tap } from '#engine/input/testing';
import type { BoardChoice } from '#server/configuration/Tables';
import { intercept, recordNotifications } from '#testing/notifications';
import { testGame } from '#testing/testGame';
import { getRunningBoard, isBoardReady, levelHud } from '../testing';
import { GameUIStatus } from '../turn/enums';
import { commitBoxRet, commitNCRet } from './commitResult';

const one = (type: number) => ({ type, amount: 1 });
const coins = { type: T.COIN, amount: 500 };
/**
 * These are intercepted, so no page opens. SHOW_PASS_LEVEL_BOX is recorded but not intercepted,
 * which is why its button can be tapped below.
 */
const STARTS = [
  'USE_SHARED_ITEM',
  'USE_GUESS_ITEM',
  'USE_TRICK_TREAT_ITEM',
  'REQ_NEWCROWN_LOTTERY_INFO',
] as const;

/** Starts a game whose wheel has just burst. Events are recorded instead of shown. */
async function endTurn(board: BoardChoice) {
  // Too few stars for a fate link.
  const game = await testGame({ star: 49 }, { board });
  game.until(isBoardReady);
  // Must precede the change of status: the rewards are to come from the test, not from a real
  // commit. The queue accepts them only in the status GAME_TURN_END.
  intercept('COMMIT_INFO', 'COMMIT_NCROWN_INFO', ...STARTS);
  getRunningBoard()!.changeStatus(GameUIStatus.GAME_TURN_END);
  clock.advance(300);
  const heard = recordNotifications(...STARTS, 'SHOW_OTHER_EVENT', 'SHOW_PASS_LEVEL_BOX');
  /** What has been presented since the last call, once the queue has stopped. */
  const presented = () => {
    // Far longer than the queue's pauses of 160 and 250 ms, so several plain rewards can pass
    // before it stops at an interactive one.
    clock.advance(2500);
    return heard.splice(0).map(([name]) => name);
  };
  return { game, presented };
}

// The last value tells whether the next turn is ready. In the third row the gift is chosen
// although coins come first, and the board stays blocked because nothing ends the gift's event.
it.each<[ItemAmount[], string[], boolean]>([
  [[], [], true],
  [[coins, one(T.STRENGTH)], ['SHOW_OTHER_EVENT'], true],
  [[coins, one(T.GIFT_ITEM), one(T.GUESS_ITEM)], ['USE_SHARED_ITEM'], false],
])('the classic board presents one of the rewards %j: %j', async (reward, expected, goesOn) => {
  const { presented } = await endTurn('classic');
  commitBoxRet(reward);
  expect([presented(), isBoardReady()]).toEqual([expected, goesOn]);
});

it('the level board presents each reward in turn, the lottery last, and a repeated end skips none', async () => {
  const { presented } = await endTurn('levels');
  const reward_list = [one(T.QUICK_PASSLEVEL_LOTTERY_ITEM), one(T.GIFT_ITEM), coins, one(T.GUESS_ITEM)];
  commitNCRet({ reward_list, pass_reward_list: [coins] });
  expect(presented()).toEqual(['USE_SHARED_ITEM']);
  notify('EVENT_COMMIT_REWARD_SHOWONE');
  // The first notification has already set the queue running, so this one is ignored. Otherwise
  // the coins or the guess could be skipped.
  notify('EVENT_COMMIT_REWARD_SHOWONE');
  expect(presented()).toEqual(['SHOW_OTHER_EVENT', 'USE_GUESS_ITEM']);
  notify('RESUME_TURN');
  expect(presented()).toEqual(['SHOW_PASS_LEVEL_BOX']);
  tap(levelHud().boxSuccess.getChildByName('btnDone'));
  expect([presented(), isBoardReady()]).toEqual([['REQ_NEWCROWN_LOTTERY_INFO'], false]);
  notify('EVENT_USE_ITEM_END');
  expect([presented(), isBoardReady()]).toEqual([[], true]);
});

it.each(['classic', 'levels'] as const)(
  'the %s board offers waiting items while they get used, and passes over those that are not',
  async (board) => {
    const { game, presented } = await endTurn(board);
    const { bag } = game.player;
    Object.assign(bag, { [T.GIFT_ITEM]: 2, [T.DAMAGE_ITEM]: 1, [T.FATE_LINK_TRIGGER]: 1 });
    // The queue asks the server only about types that the client's bag already holds, so the
    // client must learn of these items first.
    notify('REQ_SYNC_PROP', [T.GIFT_ITEM, T.DAMAGE_ITEM, T.FATE_LINK_TRIGGER]);
    notify('RESUME_TURN');
    // The gift is offered at amount 2 and again at 1, because the amount fell. At 0 the trick item
    // follows.
    for (const left of [1, 0]) {
      expect(presented()).toEqual(['USE_SHARED_ITEM']);
      // The client's bag is not synced, as after most events.
      bag[T.GIFT_ITEM] = left;
      notify('EVENT_COMMIT_REWARD_SHOWONE');
    }
    expect(presented()).toEqual(['USE_TRICK_TREAT_ITEM']);
    // The trick ends unused. Its amount is still 1, not below the 1 last presented, so it isn't
    // offered again and the turn starts.
    notify('RESUME_TURN');
    expect([presented(), isBoardReady()]).toEqual([[], true]);
  },
);
