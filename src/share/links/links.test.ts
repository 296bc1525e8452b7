/*
 * Follows share links from both ends: the player opens someone's link, or a friend opens the
 * player's and the reward comes back as a push. Friends act through `game.as`, against the same
 * simulated server, so one test can see both sides. Launch links are faked by replacing
 * `getLaunchOptionsSync`, and notifications are recorded or intercepted to count how often
 * something happens. Tests that depend on the login start with `prepareGame` and enter the scene
 * themselves, after the links or the help are in place.
 */
import { expect, test, vi } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { DogFoodShare } from '#dogs/DogFoodShare';
import { Button, useHost } from '#engine';
import { tap } from '#engine/input/testing';
import { homeScenePrecheck } from '#home/entryChecks/homeChecks';
import { checkDesktopIcon } from '#home/entryChecks/launchChecks';
import { AD_POS } from '#platform/AD_POS';
import { Platform } from '#platform/Platform';
import { sdkPlatform } from '#platform/sdkPlatform';
import { type ShareQuery, shareQuery } from '#platform/share/query';
import { PlayerProxy } from '#player/PlayerProxy';
import { findView } from '#scene/view/openView';
import { amountOf } from '#server/player/inventory';
import { DAY } from '#server/time/days';
import { SocialChatDialog } from '#social/chat/SocialChatDialog';
import type { SocialPlayer } from '#social/model/records';
import { SocialMgr } from '#social/SocialMgr';
import { intercept, recordNotifications } from '#testing/notifications';
import { prepareGame, useServerTables } from '#testing/testConnection';
import { enterScene, openLogin, type TestGame, testGame } from '#testing/testGame';
import { enterHome, testHome } from '#testing/testHome';
import { ShareFeedBackView } from '../feedback/ShareFeedBackView';
import { shareActionHandler, showHelpButton } from './helpButton';

/**
 * The `!` is for the tests that expect the page; without one this gives null, which the test of
 * links without feedback relies on.
 */
const feedbackPage = () => findView(ShareFeedBackView)!;

/**
 * Lets `who` follow a link. Unless another `player_id` is given, the sharer is the test's own
 * player.
 */
function follow(
  game: TestGame,
  who: string,
  share_type: string,
  query: ShareQuery = {},
  player_id = game.userId,
) {
  return game.as(who).request('social/follow_share_link', { share_type, player_id, query });
}

test('a share on a web page copies a link, and a friend who follows it brings dog food', async () => {
  const game = await testGame();
  let link: ShareQuery = {};
  useHost({
    page: { query: () => ({}), forget() {}, linkTo: (query) => JSON.stringify(query) },
    // `linkTo` above turns the query into JSON, so the copied text can be parsed back into the
    // query the friend will follow.
    writeClipboard: (text, done) => {
      link = JSON.parse(text);
      done?.(true);
    },
  });
  DogFoodShare.getInstance().onRequireDogFood('test');
  const food = () => amountOf(game.server!, game.player, T.DOG_FOOD);
  // Measured after the request for food, so the difference is what the friend brings and nothing
  // else.
  const before = food();
  follow(game, 'bob', link.share_type!, link, link.user_id);
  game.advance(1500);
  expect(food() - before).toBe(40);
  expect(feedbackPage().helpOtherText.text).toContain('40');
  const page = feedbackPage();
  tap(page.helpOtherBtn);
  game.advance(500);
  expect(page.destroyed).toBe(true);
});

test('the launch link is followed once, and its coins fly to the bar', async () => {
  const game = await testHome(2010102, { coin: 0 });
  game.advance(1000);
  const query = { share_type: 'help_strength', user_id: game.as('bob').player.user_id };
  vi.spyOn(sdkPlatform()!, 'getLaunchOptionsSync').mockReturnValue({ query });
  const sent = recordNotifications('SHARE_LOGIC', 'FLY_COIN');
  homeScenePrecheck();
  game.advance(1000);
  expect(feedbackPage().fruitOrder.getChildByName('reward_cnt').text).toBe('500');
  tap(feedbackPage().fruitOrder.getChildByName('btnOK'));
  // The launch options still hold the same link, so this second round shows that it isn't followed
  // again.
  homeScenePrecheck();
  game.advance(2000);
  // One entry of each: the link was followed once, and the coins flew once.
  expect(sent.map(([name]) => name)).toEqual(['SHARE_LOGIC', 'FLY_COIN']);
  expect(game.player.coin).toBe(500);
});

test('the launch link is followed also by a player who starts on the board, and not again at home', async () => {
  const game = await prepareGame({ star: 60 });
  const query = { share_type: 'help_strength', user_id: game.as('bob').player.user_id };
  // Must be in place before the scene is entered, because the launch options are read at that
  // moment.
  vi.spyOn(sdkPlatform()!, 'getLaunchOptionsSync').mockReturnValue({ query });
  openLogin(game);
  useServerTables(game);
  const sent = recordNotifications('SHARE_LOGIC');
  enterScene(game);
  game.advance(3000);
  tap(feedbackPage().fruitOrder.getChildByName('btnOK'));
  // The checks at home read the same launch options again, and must find the link already
  // followed.
  enterHome(game);
  game.advance(3000);
  expect(sent).toHaveLength(1);
});

test.each([
  ['an own link', 'reform', 'self'],
  ['an unknown kind', 'nonsense', 'bob'],
  ['an unknown sharer', 'reform', 'nobody'],
  ['a red bag that doesn’t exist', 'help_super_redbag', 'bob'],
])('%s ends the entry step without feedback', async (_, shareType, who) => {
  const game = await testGame();
  // Names without an entry, such as 'nobody', are used as the id itself, which gives a sharer the
  // server doesn't know.
  const playerId = { self: game.userId, bob: game.as('bob').player.user_id }[who] ?? who;
  const ended = vi.fn();
  notify('SHARE_LOGIC', { shareType, playerId, query: { share_box_id: '9' }, ended });
  game.advance(1000);
  // `ended` must run exactly once: without it the entry step would hang, and twice would end a
  // step too many.
  expect([ended.mock.calls.length, feedbackPage()]).toEqual([1, null]);
});

test('links are followed once on return to the foreground, when the first scene’s checks are over', async () => {
  const game = await testGame();
  // Links are ignored on return when debugging on a PC, so that has to be ruled out here.
  vi.spyOn(Platform, 'isOnPCDebug').mockReturnValue(false);
  const link = { share_type: 'reform', user_id: game.as('bob').player.user_id };
  const shown = intercept('SHARE_FEED_BACK');
  // The first round falls within the first checks and must not use the link up, the second follows
  // it, and the third finds it followed: 0, 1 and still 1 feedback.
  for (const firstCheck of [true, false, false]) {
    PlayerProxy.getCurPlayerProxy().firstCheck = firstCheck;
    notify('PLATFORM_ON_SHOW', { query: { linkParams: encodeURIComponent(JSON.stringify(link)) } });
    game.advance(1000);
    expect(shown).toHaveLength(firstCheck ? 0 : 1);
  }
});

test('help that arrived while the sharer was away is shown in their first scene', async () => {
  const game = await prepareGame();
  // Bob follows before the player logs in, so the feedback has to wait for the scene.
  follow(game, 'bob', 'help_dog_food');
  openLogin(game);
  useServerTables(game);
  enterScene(game);
  game.advance(1000);
  expect(feedbackPage().helpOtherName.text).toBe('bob');
});

test('an ad that replaces a request for fruit pays, and counts against the day’s ads only then', async () => {
  const game = await testGame({ star: 60 });
  // Asked first, so that the player has orders when the shares refer to them.
  game.ask('order/query_order', {});
  const awards = intercept('COMMON_GET_AWARD');
  // There is no order 999, so its ad pays nothing and isn't counted; order 1 pays. Both totals are
  // therefore 1.
  for (const order_id of [999, 1]) {
    const query = shareQuery('help_order', { order_index: 1, order_id });
    sdkPlatform()!.share({ shareId: '61000013', title: '', imagePath: '', query });
    game.advance(500);
  }
  expect([awards.length, game.player.ad_views.counts[AD_POS.FRUIT_HELP_AD]]).toEqual([1, 1]);
});

test('help counts once a day for each pair, and both sides have a daily limit', async () => {
  const game = await testGame();
  const ask = (who: string) => (follow(game, who, 'help_dog_food') as { succ: number }).succ;
  // The second 'a' is refused as a repeat of the same pair. 'a' to 'e' make five helpers, which is
  // the day's limit, so 'f' is refused although new.
  expect(['a', 'a', 'b', 'c', 'd', 'e', 'f'].map(ask)).toEqual([0, -1, 0, 0, 0, 0, -1]);
  game.skip(DAY);
  expect(ask('a')).toBe(0);

  const { player } = game.as('z', { coin: 0 });
  // The limit from the other side: z helps six different sharers, but only five of them pay, 500
  // coins each, so 2500 in all.
  for (const who of 'abcdef') follow(game, 'z', 'help_save_pet', {}, game.as(who).player.user_id);
  expect(player.coin).toBe(5 * 500);
});

test('help with a super red bag is shown on its own page, once', async () => {
  const game = await testGame({ red_bag: { id: 1, helpers: [] } });
  const shown = intercept('SHOW_SUPER_REDBAG_HELP');
  follow(game, 'bob', 'help_super_redbag', { share_box_id: '1' });
  game.advance(500);
  expect(shown).toMatchObject([['SHOW_SUPER_REDBAG_HELP', { name: game.as('bob').player.name }]]);
  // Showing the help also takes it off the server's waiting list, so it can't be shown a second
  // time.
  expect(game.player.red_bag_feedback).toEqual([]);
});

test('a chat’s help button follows an order’s link, and the text names the fruit', async () => {
  const game = await testGame({ star: 60 });
  const bob = game.as('bob', { star: 60 });
  // Bob needs an order of his own for the link to refer to.
  bob.request('order/query_order', {});
  const query = `share_type=help_order&user_id=${bob.player.user_id}&order_index=1&order_id=1`;
  // Only a share its reader can act on gets a button; `reform` has neither 'help' in its name nor
  // a place among the invitations.
  expect([query, 'share_type=reform'].map(showHelpButton)).toEqual([true, false]);
  SocialMgr.getInstance().openWorldChat();
  game.advance(1000);
  // Opens a conversation above the world chat, which the feedback page must then cover.
  notify('CHAT_WITH_PLAYER', { id: bob.player.user_id } as SocialPlayer);
  game.advance(1000);
  const button = new Button();
  shareActionHandler(query, button);
  game.advance(500);
  expect(button.disabled).toBe(true);
  expect(feedbackPage().zOrder).toBeGreaterThan(findView(SocialChatDialog)!.zOrder);
  // A five-digit number would be an item id left in place of the fruit's name, and a brace an
  // unfilled placeholder.
  expect(feedbackPage().fruitOrder.getChildByName('fruitOrderText').text).not.toMatch(/\d{5}|\{/);
  // The sharer is told as well, with the id of the player who helped.
  expect(bob.pushes('social/share_feedback')).toMatchObject([{ player_id: game.userId, succ: 0 }]);
});

test.each([true, false])(
  'the channel decides whether a start counts as one from the desktop: %s',
  async (is) => {
    const game = await testGame({ coin: 0 });
    vi.spyOn(sdkPlatform()!, 'isEnterFromDesktopIcon').mockReturnValue(is);
    checkDesktopIcon(() => {});
    game.advance(500);
    // The coins start at 0, so any at all mean that the desktop reward was paid.
    expect(game.player.coin > 0).toBe(is);
  },
);
