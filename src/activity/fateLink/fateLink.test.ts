/*
 * Plays fate links from end to end, with the client's views tapped on one side and the server's
 * player records read on the other. Most tests open the offer through `start`, move the clock on
 * and wait until the page shows the expected box. Other players are either simulated neighbours or
 * extra players made with `game.as`, who send their requests directly. Time matters throughout: a
 * search, an invitation and the task itself each have their own limit.
 */
import { afterEach, expect, test } from 'vitest';
import { clearWheel, isBoardReady } from '#board/testing';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { stage } from '#engine';
import { tap } from '#engine/input/testing';
import { findView } from '#scene/view/openView';
import { MINUTE } from '#server/time/days';
import { intercept, recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { CommonGetAwardView } from '#ui/reward/CommonGetAwardView';
import { FateLinkTaskViewType } from './enums';
import { FateLinkInviteView } from './FateLinkInviteView';
import { FateLinkTaskView } from './FateLinkTaskView';
import { LinkAnswer } from './wire';

const ITEM = T.FATE_LINK_TRIGGER;
/**
 * The `!` only quiets the type checker. The result is null while the page is closed, which is why
 * some tests use `page()?.` or expect null.
 */
const page = () => findView(FateLinkTaskView)!;
const useItem = { item_list: [{ type: ITEM, amount: 1 }] };

// Removes the views of the last test, so that `findView` can't find one of them in the next.
afterEach(() => stage.destroyChildren());

/** Opens the board with the item that starts a link. */
async function start(neighbours = true): Promise<TestGame> {
  // 60 stars are above the default of 50 that `isReadyForLink` asks for.
  const game = await testGame({ star: 60, bag: { [ITEM]: 1 } }, { neighbours });
  game.until(() => page() !== null);
  // Lets the page settle before a test taps it. The invitation test below shows that a tap made
  // too early has no effect.
  game.advance(1000);
  return game;
}

test('a search finds a neighbour, and both are rewarded once they have played', async () => {
  const game = await start();
  tap(page().btnOn);
  game.until(isBoardReady);
  expect({ item: game.player.bag[ITEM], isOpen: page() !== null }).toEqual({ item: 0, isOpen: false });
  // Long enough for a neighbour to answer the search.
  game.skip(13_000);
  game.until(() => page()?.flows3Processing.visible === true);
  game.advance(1000);
  tap(page().btnClose);
  game.until(isBoardReady);

  // The player's own 20 wheels. The neighbour's share has to be done by the time the clock has
  // moved on 56 minutes, still within the hour.
  game.player.wheels += 20;
  game.skip(56 * MINUTE);
  game.until(() => page()?.flows4Gift.visible === true);
  game.advance(1000);
  const awards = intercept('COMMON_GET_AWARD');
  tap(page().btnGet);
  // The second tap comes before any time has passed, and must not claim or show the gift again.
  tap(page().btnGet);
  game.advance(2000);
  const { fate_link, popularity } = game.player;
  expect({ awards: awards.length, fate_link, popularity }).toEqual({
    awards: 1,
    fate_link: null,
    popularity: 10,
  });
});

test('a gift that is claimed on the open page isn’t offered again', async () => {
  const game = await start();
  tap(page().btnOn);
  game.until(isBoardReady);
  game.skip(13_000);
  game.until(() => page()?.flows3Processing.visible === true);
  game.player.wheels += 20;
  game.skip(56 * MINUTE);
  // Unlike in the test above, the page was never closed, so it has to change from the task to the
  // gift by itself.
  game.ask('fate_link/fate_link_state', {});
  game.until(() => page().flows4Gift.visible);
  game.advance(1000);
  tap(page().btnGet);
  game.until(() => findView(CommonGetAwardView) !== null);
  game.advance(2000);
  findView(CommonGetAwardView)!.closeView();
  // Leaves time for an announcement that still waits in the queue. `announce` drops it, because
  // the state is no longer the one that it was queued for.
  game.advance(5000);
  expect([game.player.fate_link, page()]).toEqual([null, null]);
});

test('a link that was made during a reconnect is announced', async () => {
  // Without neighbours, no one but Bob can become the partner.
  const game = await start(false);
  tap(page().btnClose);
  game.until(isBoardReady);
  const bob = game.as('bob', { star: 60 });
  const start_ms = game.server!.time.now();
  const link = { partner: bob.player.user_id, start: start_ms, from: 0, is_sender: true, finished: false };
  // Writes the link straight into the server's state, so no push tells the client. It can learn of
  // the link only by asking, which `RESYNC_PLAYER` makes it do.
  game.server!.state.transact(() => {
    game.player.fate_link = link;
  });
  notify('RESYNC_PLAYER');
  game.until(() => page()?.flows3Processing.visible === true);
  game.advance(1000);
  // The task has been shown twice, but a tap still opens one chat.
  notify('RESYNC_PLAYER');
  game.advance(1000);
  const chats = intercept('SOCIALDATA_BASICINFO');
  tap(page().btnContact);
  expect(chats).toHaveLength(1);
});

test.each(['btnClose', 'btnNotNow'] as const)('the board goes on after %s', async (button) => {
  const game = await start();
  expect(isBoardReady()).toBe(false);
  tap(page()[button]);
  game.until(isBoardReady);
  // Closing the page keeps the item for later, while letting the thread go uses it up.
  expect(game.player.bag[ITEM]).toBe(button === 'btnClose' ? 1 : 0);
  // A choice that is put off comes again on the next visit, not after each wheel.
  clearWheel();
  game.until(isBoardReady);
  expect(page()).toBeNull();
});

test('a refused use leaves the choice open', async () => {
  const game = await start();
  // Marks a search as already running on the server without the client's knowledge, so the server
  // refuses the item.
  game.player.fate_search = 1;
  tap(page().btnOn);
  game.advance(1000);
  // This tap is itself a check: it needs the page to be still open and its buttons to work after
  // the refusal.
  tap(page().btnClose);
  game.until(isBoardReady);
});

test('a task that isn’t finished in time ends for both', async () => {
  const game = await start(false);
  const bob = game.as('bob', { star: 60 });
  game.ask('item/use_item', { user_id: game.userId, ...useItem });
  bob.request('fate_link/link_response', { link_state: LinkAnswer.ACCEPT, send_player_id: game.userId });
  expect([game.player.fate_link?.partner, bob.player.fate_link?.partner]).toEqual([
    bob.player.user_id,
    game.userId,
  ]);
  game.until(() => page()?.flows3Processing.visible === true);
  const tips = recordNotifications('SHOW_TIPS');
  // Bob finishes his part, but the player has no wheels to show, so the task fails for both.
  bob.player.wheels += 20;
  game.skip(60 * MINUTE);
  game.ask('fate_link/fate_link_state', {});
  game.advance(1000);
  // `announce` gives the tip only while `remind` is set and then clears it, so later replies stay
  // silent.
  expect(tips).toHaveLength(1);
  expect([game.player.fate_link, bob.player.fate_link]).toEqual([null, null]);
  // The page keeps what it shows, without asking again and again.
  const requests: string[] = [];
  // Used here just to record the requests; `void` makes the hook return undefined.
  game.server!.misbehave = ({ sub_cmd }) => void requests.push(sub_cmd);
  game.advance(120_000);
  expect(page()!.time.text).toBe('00:00');
  expect(requests).not.toContain('get_fate_link_task_info');

  tap(page().btnClose);
  game.advance(1000);
  // By now there is no task left, so a call to show one must not open the page.
  notify('SHOW_FATE_LINK_TASK_VIEW', { viewType: FateLinkTaskViewType.ProcessTask });
  game.advance(2000);
  expect(page()).toBeNull();
});

test('an invitation can be accepted for a few seconds, and only by the player who got it', async () => {
  const game = await testGame({ star: 60 });
  const bob = game.as('bob', { star: 60, bag: { [ITEM]: 2 } });
  const ask = () => bob.request('item/use_item', { user_id: bob.player.user_id, ...useItem });
  ask();
  game.until(() => findView(FateLinkInviteView) !== null);
  const eve = game.as('eve', { star: 60 });
  // Eve names Bob as the sender, though his invitation went to someone else. The server must not
  // link her.
  eve.request('fate_link/link_response', {
    link_state: LinkAnswer.ACCEPT,
    send_player_id: bob.player.user_id,
  });
  expect(eve.player.fate_link).toBeNull();
  // Longer than an invitation lasts: the view closes by itself and the server forgets the inviter.
  game.advance(16_000);
  expect([findView(FateLinkInviteView), game.player.fate_inviter, game.player.fate_link]).toEqual([
    null,
    '',
    null,
  ]);

  // Ends Bob's first search, so that his second item can be used.
  bob.player.fate_search = 0;
  ask();
  game.until(() => findView(FateLinkInviteView) !== null);
  // This tap was meant for the board, and another search leaves the open invitation alone.
  tap(findView(FateLinkInviteView)!.done);
  eve.player.bag[ITEM] = 1;
  eve.request('item/use_item', { user_id: eve.player.user_id, ...useItem });
  game.advance(1000);
  expect(game.player).toMatchObject({ fate_link: null, fate_inviter: bob.player.user_id });
  // The same tap as before, now that the view has been open for a second, is accepted.
  tap(findView(FateLinkInviteView)!.done);
  game.until(() => page()?.flows3Processing.visible === true);
  expect(game.player.fate_link).toMatchObject({ partner: bob.player.user_id, is_sender: false });
});

test('neighbours leave a search to whoever is still asked', async () => {
  const game = await testGame({ star: 60 }, { neighbours: true });
  const bob = game.as('bob', { star: 60, bag: { [ITEM]: 1 } });
  bob.request('item/use_item', { user_id: bob.player.user_id, ...useItem });
  game.until(() => findView(FateLinkInviteView) !== null);
  // Longer than the 13 seconds in which neighbours answer elsewhere, but short enough for the
  // invitation to be still open.
  game.advance(14_000);
  bob.request('fate_link/fate_link_state', {});
  tap(findView(FateLinkInviteView)!.done);
  game.advance(1000);
  expect(bob.player.fate_link?.partner).toBe(game.userId);
});

test('now and then a neighbour invites a player who plays, and is linked to them', async () => {
  const game = await testGame({ star: 60 }, { neighbours: true });
  game.until(isBoardReady);
  game.skip(20 * MINUTE);
  // Clears the box so that the request below can open a new one, which is the play that brings the
  // invitation.
  game.player.box = null;
  game.ask('rotary/open_box', {});
  tap(game.opened(FateLinkInviteView).done);
  game.until(() => page()?.flows3Processing.visible === true);
  expect(game.player.fate_link).toMatchObject({ is_sender: false });
  // The next call is more than five hours away, so such invitations stay rare.
  expect(game.player.next_fate_call).toBeGreaterThan(game.server!.time.now() + 5 * 60 * MINUTE);
});
