/*
 * Connects a client to the simulated server, makes that server answer with control packets, and
 * checks whether a request is resent, refused or kept for the next login. `Listener` collects what
 * the client reports in `reported`, and `ends` collects the disconnections; both start empty in
 * each test. Time is simulated, so replies, delays and reconnects happen only while a test
 * advances the game. The later tests cover the push streams and the server clock in the same way.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { GameLanguage } from '#config/GameLanguage';
import { externalTextId } from '#config/TextId';
import { FeatureCommand } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import type { Notifications } from '#core/Notifications';
import { Now } from '#core/serverTime';
import { clock, Handler } from '#engine';
import { inTurn } from '#server/faults';
import { writeReply } from '#server/frames';
import { intercept } from '#testing/notifications';
import { type TestGame, testConnection } from '#testing/testConnection';
import { sendKeepAlive } from './keepAlive';
import { LOGIN_ERROR } from './LoginError';
import { addPushHandlers } from './pushes';
import type { Ctrl } from './Requests';

/**
 * Merges a push of the tests' own into the interface, which gives its handler typed arguments.
 */
declare module './Requests' {
  interface Pushes {
    'pet/push_msg': { text: string };
  }
}

/** Texts are shown in the player's language. */
const localised = (said?: string) => said && GameLanguage.getTextById(externalTextId(said));

/** The notifications that the client sent. */
const reported: unknown[] = [];
class Listener extends FeatureCommand {
  static override readonly commands = ['SWITCH_SCENE', 'SHOW_MSG', 'LOGIN_REVIEW'] as const;
  _do_switch_scene({ data }: Notifications['SWITCH_SCENE']): void {
    reported.push(data);
  }
  _do_show_msg({ text, onConfirm }: Notifications['SHOW_MSG']): void {
    reported.push(text);
    // Confirms at once, so that whatever follows the prompt also happens within the test.
    onConfirm?.run();
  }
  _do_login_review(): void {
    reported.push('review');
  }
}
Listener.register();

let game: TestGame;
let arrivals: number[];
let ends: string[];
const listener = {
  onEnd(type: string): void {
    ends.push(type);
  },
};
beforeEach(async () => {
  game = await testConnection({}, { log: () => {} });
  game.advance(70_000); // past the window in which retries add up
  // Cleared after the setup, so that nothing reported during sign-in or the 70 seconds counts
  // towards a test.
  reported.length = 0;
  ends = [];
  game.connection.on('EVENT_DISCONNECTED', listener, listener.onEnd);
});

/** Requests the bag while the server responds with the control packet `times` times. */
function askThrough(ctrl: Ctrl, times: number, needReSend = false): unknown[] {
  arrivals = [];
  game.server!.misbehave = ({ cmd }) => {
    // Other commands, such as keep-alives, get normal replies and don't count as arrivals.
    if (cmd !== 'bag') return undefined;
    arrivals.push(clock.now);
    // With `times` at 1, the first arrival gets the control packet and the second a normal reply.
    return arrivals.length <= times ? { kind: 'control', ctrl } : undefined;
  };
  const answers: unknown[] = [];
  // `many` lets a second answer through, so a request that completes twice shows up as two
  // entries.
  const handler = Handler.many(null, (ok: boolean) => answers.push(ok));
  game.connection.sendRequest('bag', 'get_bag', {}, handler, '', { needReSend });
  return answers;
}

describe('control packets', () => {
  test.each([
    ['data', 'no_user_data', 1000],
    ['sys', 'maintain', 4000],
    ['sys', 'retry', 500],
  ])('%s/%s resends the request after a delay', (type, sub_type, delay) => {
    const answers = askThrough({ type, sub_type }, 1);
    // The extra 200 ms leave room for the round trips around the delay.
    game.advance(delay + 200);
    expect(answers).toEqual([true]);
    expect(arrivals[1]! - arrivals[0]!).toBeGreaterThanOrEqual(delay);
  });

  test('shows a maintenance notice instead of waiting silently', () => {
    const tips = intercept('SHOW_TIPS');
    askThrough({ type: 'sys', sub_type: 'maintain' }, 1);
    // Far less than the 4000 ms before the resend, so the notice must appear while the request is
    // still waiting.
    game.advance(100);
    expect(tips).toEqual([['SHOW_TIPS', { text: localised('100010'), key: 'maintain' }]]);
  });

  // The last two columns are what `Listener` records and how the connection ends. An undefined
  // entry is a notification without data, and an empty last column means that the connection stays
  // up.
  test.each([
    ['sys', 'format_error', [], []],
    ['sys', 'cmd_denied', [], []],
    ['sys', 'not_auth', [], []],
    ['sys', 'review', ['review'], []],
    ['sys', 'busy', ['100999'], ['reconnect']],
    ['sys', '404', ['100010', undefined], []],
    ['sys', 'channel_error', [LOGIN_ERROR.CHANNEL_ERROR], ['stop']],
    ['stream', 'replace_stream', [LOGIN_ERROR.REPLACE_ACCOUNT], ['stop']],
    ['stream', 'stop_stream', [], []],
  ])('%s/%s fails the request and notifies the player', (type, sub_type, expected, lineEnds) => {
    const answers = askThrough({ type, sub_type }, 1);
    // Shorter than the shortest resend delay above, 500 ms, so a request that was resent instead
    // of failed would still have no answer.
    game.advance(300);
    expect({ answers, reported, ends }).toEqual({
      answers: [false],
      reported: expected.map(localised),
      ends: lineEnds,
    });
  });

  test('every sixth "not signed in" drops the connection, and the request waits for the next login', () => {
    // Replies 6 and 12 each close the connection, and the 13th arrival gets a normal reply. With
    // `needReSend`, the request survives both closings instead of failing.
    const answers = askThrough({ type: 'auth', sub_type: 'not_auth' }, 12, true);
    game.advance(30_000);
    expect({ ends, answers }).toEqual({ ends: ['close', 'close'], answers: [true] });
  });

  test('the 31st "retry" in a row gives up', () => {
    // 99 is more than the client will try, so the end comes from its own limit: one first send and
    // 30 resends make 31 arrivals. Each resend has 600 ms, which is the 500 ms delay and 100 ms
    // for the round trip.
    const answers = askThrough({ type: 'sys', sub_type: 'retry' }, 99);
    game.advance(30 * 600);
    expect([arrivals.length, answers, reported]).toEqual([31, [false], [LOGIN_ERROR.RETRY_TOO_MUCH]]);
  });
});

describe('push streams', () => {
  const received: string[] = [];
  // Added once for the whole group, so `received` is emptied before each test rather than
  // replaced.
  addPushHandlers({
    'msg/world_chat_msg': (_, { channel_name }) => received.push(channel_name),
    'pet/push_msg': (_, { text }) => received.push(text),
  });
  let registered: number;

  beforeEach(() => {
    received.length = registered = 0;
    notify('REGISTER_STREAM');
    game.advance(100);
    // Counting starts after the first registration, so `registered` holds only the further ones.
    // `void` makes the function return undefined, which leaves the server's behaviour normal.
    game.server!.misbehave = ({ sub_cmd }) => void (sub_cmd === 'register_common' && registered++);
  });

  test('deliver any number of commands, even after a reconnect', () => {
    const { server, userId } = game;
    server!.push(userId, 'msg/world_chat_msg', { channel_name: 'one', new_msg: [] });
    server!.push(userId, 'pet/push_msg', { text: 'two' });
    game.advance(100);
    game.connection.disconnect();
    game.advance(5000);
    server!.push(userId, 'msg/world_chat_msg', { channel_name: 'three', new_msg: [] });
    server!.pushToAll('msg/world_chat_msg', { channel_name: 'four', new_msg: [] });
    // Not delivered, which is why the expected list ends with 'four'.
    server!.pushToAll('pet/push_msg', { text: 'the world channel carries messages only' });
    game.advance(100);
    expect(received).toEqual(['one', 'two', 'three', 'four']);
  });

  test('are registered once after a burst of endings', () => {
    const [session] = game.server!.sessionsOf(game.userId);
    for (const stream of ['common', 'world'] as const) {
      session!.endStream(stream, 'finish_stream');
      game.advance(600);
    }
    // By now 1200 ms have passed since the first ending but only 600 ms since the second, and
    // nothing is registered yet. One registration within the next 600 ms covers both endings.
    expect(registered).toBe(0);
    game.advance(600);
    expect(registered).toBe(1);
    game.server!.push(game.userId, 'msg/world_chat_msg', { channel_name: 'heard again', new_msg: [] });
    game.advance(100);
    expect(received).toEqual(['heard again']);
  });

  test('are registered once by a further login', () => {
    notify('LOGIN', {});
    game.until(() => game.connection.authFinished);
    notify('REGISTER_STREAM');
    game.advance(2000);
    expect(registered).toBe(1);
  });

  test('deliver a command whatever its control block, and retry a rejected registration', () => {
    const session = game.server!.sessionsOf(game.userId)[0]!;
    // Writes a raw frame with the session id of the common stream, so that the client takes it for
    // one of that stream's.
    const send = (packet: object) =>
      session.connection.send(
        writeReply({ session_id: session.streams.get('common'), ...packet }, session.protection),
      );
    const push = { cmd: 'pet', sub_cmd: 'push_msg', args: { ret: 0, ret_details: { text: 'woof' } } };
    for (const ctrl of [{ type: 'data' }, { type: 'stream', sub_type: 'data' }]) send({ ...push, ctrl });
    game.advance(2000);
    expect([received, registered]).toEqual([['woof', 'woof'], 0]);
    // Without a command, the frame concerns the registration itself. Both this control packet and
    // the failed result below lead to one more registration, so the count goes from 0 to 1 to 2.
    send({ ctrl: { type: 'auth', sub_type: 'not_auth' } });
    game.advance(2000);
    expect(registered).toBe(1);
    send({ ctrl: '', ret: 1, ret_details: { reason: 'refused' } });
    game.advance(2000);
    expect(registered).toBe(2);
  });

  test('end permanently when the account signs in elsewhere', () => {
    game.server!.sessionsOf(game.userId)[0]!.endStream('common', 'replace_stream');
    // Long enough for a reconnect, had the client attempted one.
    game.advance(30_000);
    expect({ reported, ends }).toEqual({ reported: [LOGIN_ERROR.REPLACE_ACCOUNT], ends: ['stop'] });
    expect(game.connection.getSocketStatus()).toBe(0);
  });
});

test('the server clock adds half a keep-alive round trip, and ignores offline time, maintenance and invalid replies', () => {
  const ahead = 90_000;
  const { time } = game.server!;
  const { now } = time;
  // Puts the server 90 seconds ahead, so the comparisons below can't succeed with the client's own
  // clock.
  time.now = () => now() + ahead;
  sendKeepAlive(game.connection);
  game.advance(200);
  expect(Math.abs(Now() - time.now())).toBeLessThan(20);
  game.server!.misbehave = inTurn({ kind: 'loseReply' });
  sendKeepAlive(game.connection);
  // Counting these 10 seconds as a round trip would add up to 5 seconds to the clock, far beyond
  // the tolerance of 20 ms.
  game.advance(10_000);
  game.server!.misbehave = inTurn({ kind: 'control', ctrl: { type: 'sys', sub_type: 'maintain' } });
  sendKeepAlive(game.connection);
  // The resend comes after 4000 ms. Measured from the first send, half the round trip would be
  // over 2 seconds; `onSend` restarts the measurement instead.
  game.advance(4200);
  expect(Math.abs(Now() - time.now())).toBeLessThan(20);
  // A reply without `time` fails the check for a finite number, so the earlier difference stays.
  game.server!.misbehave = inTurn({ kind: 'wrongShape', details: {} });
  sendKeepAlive(game.connection);
  game.advance(200);
  expect(Math.abs(Now() - time.now())).toBeLessThan(20);
});
