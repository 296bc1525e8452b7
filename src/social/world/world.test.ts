/*
 * Tests world chat from the server's post to the ticker, the history and the banner. Most tests
 * join a game, let the test player bob post straight on the server, advance the game's clock and
 * then compare summaries of what was shown or kept. Nothing waits in real time, so the expected
 * seconds follow from the intervals of the playback and of sending.
 */
import { expect, it } from 'vitest';
import { ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { listen } from '#core/listen';
import { clock } from '#engine';
import { controlBar } from '#hud/control/testing';
import { postWorldMessage } from '#server/social/world/channel';
import { recordNotifications } from '#testing/notifications';
import { type TestGame, testGame } from '#testing/testGame';
import { SocialMessageType as Type } from '../model/enums';
import { banSocialPlayer } from '../requests/relations';
import { SocialMgr } from '../SocialMgr';
import { WorldChatScrollBox } from '../widgets';
import { summaryOf } from './summary';

const social = () => SocialMgr.getInstance();
const ticker = () => controlBar().worldchatBox.shown.map(({ message }) => summaryOf(message));

async function joinedGame(...args: Parameters<typeof testGame>): Promise<TestGame> {
  const game = await testGame(...args);
  // Without a loaded history, messages posted by the test could come in with the first load
  // instead of as pushes.
  game.until(() => social().world.history !== undefined);
  return game;
}

/**
 * Posts through the server's own function, not through a request, so a test can post many texts at
 * once.
 */
function say(game: TestGame, ...texts: string[]): void {
  for (const text of texts) postWorldMessage(game.as('bob'), { msg_type: Type.TEXT, msg_meta: { text } });
}

/** Records each played message and each clear, with the second at which it came. */
function recordPlayback(): string[] {
  const [played, start]: [string[], number] = [[], clock.now];
  // Seconds count from the start of the recording and are rounded, which hides small delays of
  // delivery.
  const record = (what: string) => played.push(`${Math.round((clock.now - start) / 1000)}s ${what}`);
  listen(controlBar(), {
    SOCIALDATA_WORLD_CHAT_MSG_COME: ({ msg }) => record(summaryOf(msg)),
    CLEAR_SOCIALDATA_WORLD_CHAT: () => record('clear'),
  });
  return played;
}

it('plays messages one a second, also one that arrives during the pause, and clears the ticker when quiet', async () => {
  const game = await joinedGame();
  const played = recordPlayback();
  say(game, 'a', 'b', 'c');
  // At 2.3 seconds `c` has been played and the queue is empty, but its pause lasts until second 3,
  // so `d` has to wait for that.
  game.advance(2300);
  say(game, 'd');
  game.advance(2000);
  expect(ticker()).toEqual([':d']);
  game.advance(25_000);
  // The quiet time of 12 seconds runs from `d`, the last message: 3 + 12 = 15. That clear holds
  // the player for 1.5 seconds, after which another 12 seconds start: 15 + 1.5 + 12 = 28.5,
  // recorded as 29.
  expect(played).toEqual(['0s :a', '1s :b', '2s :c', '3s :d', '15s clear', '29s clear']);
  expect([ticker(), controlBar().worldchatBox.children.length]).toEqual([[], 1]);
});

it('keeps 50 messages, and none from a blocked player', async () => {
  const game = await joinedGame();
  say(game, ...Array.from({ length: 60 }, (_, i) => `${i + 1}`));
  // Blocking takes nothing back: bob's earlier messages stay in the history, and just `unseen` is
  // kept out.
  banSocialPlayer('bob', true);
  game.advance(500);
  say(game, 'unseen');
  game.advance(500);
  const history = social().world.history!;
  // Of 60 messages the first ten have dropped out, so the history runs from `11` to `60`.
  expect([history.length, summaryOf(history[0]!), summaryOf(history[49]!)]).toEqual([50, ':11', ':60']);
});

it('shows the messages that were sent during a reconnect once, in order', async () => {
  const game = await joinedGame();
  const played = recordPlayback();
  say(game, 'before');
  game.advance(100);
  // One more arrives as a push while the missed ones are still on their way.
  game.server!.misbehave = ({ sub_cmd }) => void (sub_cmd === 'get_world_chat_msg' && say(game, 'racing'));
  game.connection.disconnect();
  say(game, 'missed 1', 'missed 2');
  game.advance(10_000);
  // Splitting `0s :before` at the colon leaves `before`, so the texts and their order are compared
  // but not the seconds.
  expect(played.map((line) => line.split(':')[1])).toEqual(['before', 'missed 1', 'missed 2', 'racing']);
});

it('requests a history that fails to load every ten seconds, not in a loop', async () => {
  const game = await joinedGame();
  let requests = 0;
  // The count goes up just for history requests. `++requests` is never 0, so each of them is
  // refused, while other requests are answered as usual.
  game.server!.misbehave = ({ sub_cmd }) =>
    sub_cmd === 'get_world_chat_msg' && ++requests ? { kind: 'refuse' } : undefined;
  social().world.worldMessageChannel = 'another';
  controlBar().addChild(new WorldChatScrollBox());
  game.advance(25_000);
  // Tries at about 0, 10 and 20 seconds fit into the 25.
  expect(requests).toBe(3);
});

it('joins again after a push from another channel', async () => {
  const game = await joinedGame();
  // The push now names a channel that differs from the client's, so its message is not added
  // directly. `hello` has to come from the history that is loaded on joining again.
  social().world.worldMessageChannel = 'another';
  say(game, 'hello');
  game.advance(500);
  expect(social().world.history?.map(summaryOf)).toEqual([':hello']);
});

it('spaces all sends by one interval, and rewords the server’s refusals', async () => {
  const game = await joinedGame();
  const tips = recordNotifications('SHOW_TIPS');
  const send = (text: string, sendOnce = false) => social().onSendWorldMessage(Type.TEXT, { text }, sendOnce);
  game.as('bob');
  social().onSendSocialMessage(Type.TEXT, 'bob', { content: 'hi' });
  game.advance(100);
  // The private message 0.1 seconds earlier has started the interval for world messages as well. A
  // result of 1 means that the client held the message back; 0 means that it was sent.
  expect(send('too soon')).toBe(1);
  game.advance(5950);
  // 6.05 seconds after the private message the interval is over. The second text follows at once
  // and passes the client because of `sendOnce`, so it is the server that refuses it.
  expect([send('fine'), send('too fast for the server', true)]).toEqual([0, 0]);
  game.advance(6100);
  send('{"text_id":100047,"meta":{}}');
  game.advance(100);
  expect(tips.map(([, tip]) => (tip as { text: string }).text)).toEqual([
    '6秒后才能再发言哦',
    '说得太快啦，歇一歇吧',
    '这句话发不出去，换个说法吧',
  ]);
  expect(social().world.history!.map(summaryOf)).toEqual([':fine']);
});

it('spends a trumpet to put a text on the scrolling banner', async () => {
  const game = await joinedGame({ bag: { [T.TRUMPET_ITEM]: 1 } });
  const banners = recordNotifications('TRIGGER_ROLLSCREEN_MSG');
  for (const text of ['loud', 'quiet']) {
    social().onSendWorldMessage(Type.TEXT, { text });
    // Longer than the six seconds between sends, so that `quiet` is held back by the lack of a
    // trumpet and not by the interval.
    game.advance(6100);
  }
  // `quiet` is notified too, but without a body; the empty list makes `flatMap` drop it.
  expect(banners.flatMap(([, body]) => body ?? [])).toEqual([{ type: 'text', meta: { text: 'loud' } }]);
});

it('has neighbours talk now and then', async () => {
  const game = await joinedGame({}, { neighbours: true });
  const before = social().world.history!.length;
  game.advance(100_000);
  expect([before, social().world.history!.length - before]).toEqual([9, 2]);
  // In the reader's language, whatever the neighbour's name.
  expect(social().world.history!.slice(0, 2).map(summaryOf)).toEqual([
    ':大家好呀，今天遛狗了吗？',
    ':客厅终于装修好啦，来玩呀',
  ]);
});

// With the colon, twelve Chinese characters fit and a thirteenth is cut. The 19 Latin letters meet
// the limit on the number of characters instead, which leaves the colon and 14 letters.
it.each([
  ['[a001-001]好', ':[表情]好'],
  ['一二三四五六七八九十一二', ':一二三四五六七八九十一二'],
  ['一二三四五六七八九十一二三', ':一二三四五六七八九十一二...'],
  ['abcdefghijklmnopqrs', ':abcdefghijklmn...'],
])('sums up %s for the ticker', async (text, line) => {
  const game = await joinedGame();
  say(game, text);
  game.advance(100);
  expect(ticker()).toEqual([line]);
});
