/*
 * Tests the follow list in a simulated game, once for browsing and once for sharing. Views are
 * driven by taps, and `advance` moves the game's time on so that requests and transitions can
 * finish.
 */
import { expect, it, vi } from 'vitest';
import { notify } from '#core/GameFacade';
import type { Label } from '#engine';
import { tap } from '#engine/input/testing';
import { getChildEx } from '#scene/lookup';
import { testGame } from '#testing/testGame';
import { chatCells, chatDialog } from '../chat/testing';
import { concernPlayer } from '../requests/relations';
import { FollowListView } from './FollowListView';

async function start() {
  const game = await testGame({ follows: ['bob', 'eve'] });
  game.as('bob');
  // Eve follows the player back and then leaves, which makes her a friend who is offline. Bob
  // stays online but does not follow back, so he is missing among the friends.
  game.as('eve', { follows: [game.userId] }).leave();
  return game;
}

it('lists mutual follows as friends, shows who is online, and opens the chat of a row', async () => {
  const game = await start();
  notify('SHOW_FOLLOW_LIST');
  const view = game.opened(FollowListView);
  const rows = () =>
    view.players.array.map((_, i) =>
      ['name', 'textTime'].map((name) => getChildEx<Label>(view.players.getCell(i)!, name)!.text),
    );
  const eve = ['eve', expect.stringMatching(/分钟前$/)];
  expect(rows()).toEqual([eve]);
  tap(view.tabFollowing);
  game.advance(500);
  expect(rows()).toEqual([['bob', '在线'], eve]);
  tap(view.players.getCell(1)!);
  game.advance(500);
  expect([chatDialog().talk_to.id, chatDialog().box_chat.visible]).toEqual(['eve', true]);

  view.changeTab('friend');
  // Unfollowing Eve ends the mutual follow. The open friends tab has to load its list again by
  // itself and end up empty.
  concernPlayer('eve', false);
  game.advance(500);
  expect(view.players.array).toEqual([]);
});

it.each([true, false])('a share ends in exactly one callback (a player is chosen: %s)', async (isChosen) => {
  const game = await start();
  const [success, fail] = [vi.fn(), vi.fn()];
  notify('SHARE_TO_FOLLOWED', { meta: { title: 'Help me', url: '' }, success, fail });
  const view = game.opened(FollowListView);
  // Two players are tapped in turn, to show that only the first one gets the share.
  for (const row of isChosen ? [0, 1] : []) {
    tap(view.players.getCell(row)!);
    game.advance(600);
    // Row 0 gives one bubble, the share itself, and row 1 gives none.
    expect(chatCells()).toHaveLength(1 - row);
    tap(chatDialog().btnClose);
    game.advance(300);
  }
  tap(view.btnClose);
  game.advance(300);
  // The list is closed in both cases. After a choice this must not add a call of `fail`; without
  // one it must be the only call.
  expect([success.mock.calls.length, fail.mock.calls.length]).toEqual(isChosen ? [1, 0] : [0, 1]);
});
