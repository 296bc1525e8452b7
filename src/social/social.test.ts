/*
 * Tests the social client against a simulated game server, each test with a game of its own. Other
 * players act through `game.as(...)`, whose requests go straight to the server, while the player
 * under test acts through the social manager, the request helpers or notifications. Replies and
 * pushes travel on a simulated clock, so a test has to advance it between an action and the check
 * of its result. What the client did is then read from its sessions, snapshots and follow list,
 * from recorded notifications, or from the server's own player records.
 */
import { expect, it, vi } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { notify } from '#core/GameFacade';
import { Box } from '#engine';
import { DAY } from '#server/time/days';
import { intercept, recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { AcceptType, RewardState, SocialMessageType as Type } from './model/enums';
import type { ChatRecord } from './model/records';
import { banSocialPlayer, concernPlayer, sendGetCloseFriendPlayers } from './requests/relations';
import { sendGetSocialReward, sendReqWithdrawMsgReward } from './requests/rewards';
import { SocialMgr } from './SocialMgr';
import { toChatInnerHtmlText } from './text/chatText';

/**
 * Looked up at each call instead of once at import, so that no test holds on to an instance from
 * before its own `testGame`.
 */
const social = () => SocialMgr.getInstance();
/**
 * Message contents in stored order, or undefined while there is no session with this player.
 */
const texts = (id: string) =>
  social()
    .sessions.getSessionData(id, false)
    ?.message_list.map(({ content }) => content);
/**
 * Both ends are included, and the items are strings because message contents are: `numbers(14,
 * 23)` gives ten, from '14' to '23'.
 */
const numbers = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => `${from + i}`);

function bobWrites(game: TestGame, ...contents: string[]): void {
  for (const content of contents)
    game.as('bob').request('profile/send_chat_msg', { player_id: game.userId, msg_type: Type.TEXT, content });
}

// Bob writes while the player is disconnected, so the messages have to be fetched in pages. The
// newest ten of 23 come first (14 to 23), and older pages are put in front of them until 1 is
// reached.
it('pages through a conversation without storing a message twice', async () => {
  const game = await testGame();
  const { sessions } = social();
  game.connection.disconnect();
  bobWrites(game, ...numbers(1, 23));
  game.advance(5000);
  const ends = recordNotifications('EVENT_NO_MSG');
  sessions.getSessionData('bob');
  // This second call comes before the clock moves, so the first page is still on its way. It must
  // neither add the page twice nor skip one.
  sessions.getSessionData('bob');
  game.advance(100);
  expect(texts('bob')).toEqual(numbers(14, 23));
  // A pull returns something truthy as long as there is more to ask for. Each one needs its reply
  // before the next, hence the advance inside the loop. Reaching the start must send
  // `EVENT_NO_MSG` exactly once.
  while (sessions.pullSessionMsg('bob')) game.advance(100);
  expect([texts('bob'), ends.length]).toEqual([numbers(1, 23), 1]);
});

it('stores own and missed messages once, in order', async () => {
  const game = await testGame();
  bobWrites(game, 'one');
  // The text is the word 'null', which must be kept as an ordinary message and not be taken for a
  // missing one.
  social().onSendSocialMessage(Type.TEXT, 'bob', { content: 'null' });
  game.advance(500);
  // Recording starts after the first two messages, so the expected count of 2 covers just the ones
  // missed while disconnected.
  const shown = recordNotifications('EVENT_NEW_MESSAGE');
  game.connection.disconnect();
  bobWrites(game, 'three', 'four');
  game.advance(10_000);
  expect([texts('bob'), shown.length]).toEqual([['one', 'null', 'three', 'four'], 2]);
  // Four messages with the read index at 2 leave 'three' and 'four' unread.
  expect(social().snapshots.of('bob')).toMatchObject({ last_msg: 'four', read_index: 2, latest_index: 4 });
});

it('keeps an answer new that overtook the reply to the player’s own message', async () => {
  const game = await testGame();
  game.as('bob');
  // `ask` hands the server's reply to the test, which holds it back until Bob's answer has
  // arrived. The own message has index 1, the answer index 2.
  const own = game.ask('profile/send_chat_msg', { player_id: 'bob', msg_type: Type.TEXT, content: 'hi' });
  bobWrites(game, 'hello');
  game.advance(100);
  // Delivers the late reply. If the snapshot simply took over the last thing it was told, it would
  // fall back to 'hi' at index 1.
  notify('SOCIALACTION_SENDMSGRESULT', [game.userId, 'bob', own as ChatRecord]);
  expect(social().snapshots.of('bob')).toMatchObject({ last_msg: 'hello', latest_index: 2 });
});

it('shows a new follow, and some neighbours follow back', async () => {
  const game = await testGame({}, { neighbours: true });
  // The first draw succeeds and later ones fail, so neighbour1 follows back and neighbour2 does
  // not. Both are followed by the player, but only a mutual follow makes a close friend.
  vi.spyOn(game.server!.random, 'chance').mockReturnValueOnce(true).mockReturnValue(false);
  for (const id of ['neighbour1', 'neighbour2']) concernPlayer(id, true);
  game.advance(5000);
  expect(['neighbour1', 'neighbour2'].map((id) => social().follows.has(id))).toEqual([true, true]);
  expect(game.ask('profile/get_close_friends', {})).toMatchObject({
    close_friend_users: [{ player_id: 'neighbour1' }],
  });
});

it('counts a conversation as new until it is read or a day old, and a late read mark hides nothing', async () => {
  const game = await testGame();
  const { snapshots } = social();
  bobWrites(game, 'one');
  game.advance(100);
  // Marks the conversation read up to index 1. The message 'two' gets index 2, so the mark that
  // reaches the server as 1 must not cover it, and the count goes back up to 1.
  notify('SOCIALACTION_READ_MSG', ['bob', 1]);
  expect(snapshots.getNewMessageCnt()).toBe(0);
  bobWrites(game, 'two');
  game.advance(100);
  expect([snapshots.getNewMessageCnt(), game.player.read_marks.bob]).toEqual([1, 1]);
  // Now 'two' is more than a day old, so the conversation drops out of the count although it was
  // never read.
  game.skip(DAY + 2000);
  game.advance(16_000);
  expect(snapshots.getNewMessageCnt()).toBe(0);
});

// Each row gives Bob's state, as a function because a block list needs the sender's id, and the
// fields that differ from a plain 'hi'. The system text starts with a space, so looking only at
// its first character would not catch it.
it.each([
  ['a player who has blocked the sender', (me: string) => ({ blocked: [me] }), {}],
  ['a player who accepts only those they follow', () => ({ accept_type: AcceptType.FOLLOWED }), {}],
  ['anyone, as a system text', () => ({}), { content: ' {"meta":{},"text_id":100047}' }],
  ['anyone, over the length limit', () => ({}), { content: '汪'.repeat(81) }],
  ['anyone, as a gift', () => ({}), { msg_type: Type.REWARD, msg_meta: { reward_list: [] } }],
])('refuses a message to %s', async (_, bobState, draft) => {
  const game = await testGame();
  const ann = game.as('ann');
  const bob = game.as('bob', bobState(ann.userId));
  // The draft is spread last, so that its fields replace the defaults.
  const args = { player_id: 'bob', msg_type: Type.TEXT, content: 'hi', ...draft };
  // A refusal has two sides: the sender gets a reason, and nothing is pushed to Bob.
  expect([ann.request('profile/send_chat_msg', args), bob.pushes('profile/new_chat_msg')]).toMatchObject([
    { reason: expect.any(String) },
    [],
  ]);
});

it('passes on neither markup nor a foreign image', async () => {
  const game = await testGame();
  const share = (url: string) =>
    game.as('bob').request('profile/send_chat_msg', {
      player_id: game.userId,
      msg_type: Type.SHARE,
      msg_meta: { title: 'look', url },
    });
  // Maps what is sent to what is passed on. Known share folders are reduced to a path under
  // `game/`, whatever host or leading slash came before. A foreign host or a path with `..`
  // becomes empty, while the message itself still goes through.
  const addresses = {
    'game/home_share/00006.jpg': 'game/home_share/00006.jpg',
    'https://cdn.example/share/main_share/00007.png': 'game/main_share/00007.png',
    '/game/main_share/hashiqi.jpg': 'game/main_share/hashiqi.jpg',
    'https://example.com/a.png': '',
    'game/../x.png': '',
  };
  for (const [sent, url] of Object.entries(addresses))
    expect(share(sent)).toMatchObject({ msg_meta: { url } });
  // Angle brackets turn into 《 and 》, and the ampersand is escaped, so an entity typed by a player
  // stays visible text. The known code becomes an image; the unknown one stays as typed, outside
  // the styled span.
  expect(toChatInnerHtmlText('<img src=x>&lt;[a001-001][z999-999]', 's')).toBe(
    '<span style="s">《img src=x》&amp;lt;</span><img src="game/emotion/a001_001.png" height="110" width="110"/>[z999-999]',
  );
});

it('settles a gift once: claimed by the receiver in time, or taken back by the giver', async () => {
  const FRAGMENT = T.PUZZLE_FRAG_3;
  const game = await testGame({ bag: { [FRAGMENT]: 1 } });
  const bob = game.as('bob', { bag: { [FRAGMENT]: 2 } });
  const results = recordNotifications('SOCIALACTION_GETREWARDRESULT');
  const cell = new Box();
  // Sends one request and returns the end of its result: the gift's state, then 0 for success or 1
  // for failure. The advance lets the reply arrive; without it, the last result would be that of
  // an earlier call.
  const settle = (request: typeof sendGetSocialReward, index: number) => {
    request(cell, { player_id: 'bob', index });
    game.advance(100);
    return (results.at(-1)![1] as unknown[]).slice(3);
  };
  // Bob's two gifts get the indexes 1 and 2, and the player's own gift below gets 3.
  for (const _ of [1, 2])
    bob.request('profile/give_msg_item', { item_type: FRAGMENT, player_id: game.userId, on_ios: false });
  notify('REQ_GIVE_MSG_ITEM', { item_type: FRAGMENT, player_id: 'bob' });
  game.advance(100);

  // Wrong roles come first, while all gifts are still open: the receiver can't take gift 1 back,
  // and the giver can't claim gift 3.
  expect(settle(sendReqWithdrawMsgReward, 1)).toEqual([undefined, 1]);
  expect(settle(sendGetSocialReward, 3)).toEqual([undefined, 1]);
  expect(settle(sendGetSocialReward, 1)).toEqual([RewardState.CLAIMED, 0]);
  // Claiming again fails and reports the state that the gift already has.
  expect(settle(sendGetSocialReward, 1)).toEqual([RewardState.CLAIMED, 1]);
  // After a day the roles turn round: gift 2 can no longer be claimed and stays open, while the
  // giver may take gift 3 back.
  game.skip(DAY);
  expect(settle(sendGetSocialReward, 2)).toEqual([RewardState.OPEN, 1]);
  expect(settle(sendReqWithdrawMsgReward, 3)).toEqual([RewardState.WITHDRAWN, 0]);
  // An item leaves the bag when it is given. The player has 1 - 1 + 1 claimed + 1 taken back = 2,
  // and Bob 2 - 2 = 0, since gift 2 was never settled.
  expect([game.player.bag[FRAGMENT], bob.player.bag[FRAGMENT]]).toEqual([2, 0]);
  expect(social().sessions.getSessionData('bob')!.message_list).toMatchObject(
    [RewardState.CLAIMED, RewardState.OPEN, RewardState.WITHDRAWN].map((reward_state) => ({
      msg_meta: { reward_state },
    })),
  );
});

it('follows and blocks players, and caches them for five minutes', async () => {
  const game = await testGame({ follows: ['ann'] });
  game.as('ann');
  game.as('bob', { follows: [game.userId] });
  const friends = recordNotifications('EVENT_UPDATE_CLOSEFRIEND_LIST');
  // The server has this follow from the start, but the client does not know of it yet; the list
  // further down includes it.
  expect(social().follows.isConcernedPlayer('ann')).toBe(false);
  concernPlayer('bob', true);
  // Following oneself must have no effect: the list below holds only the two others.
  concernPlayer(game.userId, true);
  sendGetCloseFriendPlayers();
  banSocialPlayer('ann', true);
  game.advance(100);
  expect(social().follows.getConcernList()).toEqual(['ann', 'bob']);
  expect(friends).toMatchObject([[expect.anything(), { close_friend_users: [{ player_id: 'bob' }] }]]);
  expect(social().getPlayerData('ann')).toMatchObject({ is_banned: true });
  social().getPlayerData('bob');
  game.advance(200_000);
  // A world message says nothing of when they were last online.
  game.as('bob').request('msg/send_world_msg', { msg_type: Type.TEXT, msg_meta: { text: 'hi' } });
  game.advance(110_000);
  // 200 s and 110 s make 310 s, just over five minutes. Had Bob's world message renewed his entry,
  // it would be only 110 s old and still valid.
  expect(['ann', 'bob'].map((id) => social().isTempPlayerValid(id))).toEqual([false, false]);
});

it('lists every conversation although the first list was lost, and asks for each missing profile once', async () => {
  const game = await testGame();
  const senders = ['ann', 'bob', 'eve'];
  const write = (from: string) =>
    game
      .as(from)
      .request('profile/send_chat_msg', { player_id: game.userId, msg_type: Type.TEXT, content: from });
  const { push } = game.server!;
  // The server stores the messages of bob and eve, but their pushes are lost. Only ann's, sent
  // after `push` is back, can reach the client, so the others have to come from the queried list.
  game.server!.push = () => {};
  senders.slice(1).forEach(write);
  game.server!.push = push;
  write('ann');
  game.advance(500);
  let profiles = 0;
  // Counts profile requests and returns undefined. It is in place before the list is queried, so
  // the total of 2, for fay and gus, also shows that listing the three senders asked for none.
  game.server!.misbehave = ({ sub_cmd }) => void (sub_cmd === 'profile_basic_info' && profiles++);
  social().snapshots.queryMessageSnapshot();
  game.advance(500);
  for (const _ of [1, 2]) for (const id of ['fay', 'gus']) social().getPlayerData(id);
  game.advance(500);
  expect([
    social()
      .snapshots.getSessionSnapShot()
      ?.map(({ talk_to }) => talk_to)
      .sort(),
    profiles,
  ]).toEqual([senders, 2]);
});

it('visits every other player at random before any of them again', async () => {
  const game = await testGame();
  for (const id of ['ann', 'bob', 'cy']) game.as(id);
  const visits = intercept('REQ_GET_HOME_INFO');
  // Three visits for three other players: any repeat would leave one of them out. The order is
  // random, so the ids are sorted before they are compared.
  for (const _ of [1, 2, 3]) {
    notify('SOCIALACTION_GO_TO_RANDOM_HOUSE');
    game.advance(100);
  }
  expect(visits.map(([, body]) => (body as { playerId: string }).playerId).sort()).toEqual([
    'ann',
    'bob',
    'cy',
  ]);
});

it('gets an answer from a neighbour', async () => {
  const game = await testGame({}, { neighbours: true });
  social().onSendSocialMessage(Type.TEXT, 'neighbour1', { content: 'Hello' });
  // The neighbour's reply is not immediate, so the clock runs on before the session is read.
  game.advance(10_000);
  expect(texts('neighbour1')).toEqual(['Hello', '你好呀！很高兴认识你']);
});
