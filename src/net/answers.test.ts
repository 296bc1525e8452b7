/*
 * Drives a `GameConnection` against a test server that misbehaves on demand, and checks what a
 * request's handler receives when messages are lost, late, cut or repeated. A test queues fault
 * kinds in `faults`; the `misbehave` hook takes one per recorded frame and adds the frame to
 * `seen`. `ask` returns its array at once and the array fills as answers arrive, so time has to be
 * advanced before it is read.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock, Handler, Node, stage } from '#engine';
import { tap } from '#engine/input/testing';
import type { Fault } from '#server/faults';
import type { Frame } from '#server/frames';
import { type TestGame, testConnection } from '#testing/testConnection';
import { GameConnection } from './GameConnection';
import type { RequestOptions } from './Request';

/** The commands that the login and the connection send automatically. */
const OF_THE_LOGIN = ['auth', 'session', 'market_control', 'account_service'];

let game: TestGame;
/** What reached the server, with the time since the test began. */
let seen: (Frame & { at: number })[];
/**
 * Used up from the front, one entry per recorded frame, resends included. Once it is empty, the
 * server answers normally.
 */
let faults: (Fault['kind'] | undefined)[];
beforeEach(async () => {
  game = await testConnection({ bag: {} }, { log: () => {} });
  game.advance(2000);
  seen = [];
  faults = [];
  const start = clock.now;
  game.server!.misbehave = (frame) => {
    // Returning before `shift` keeps the frames of a reconnect from using up a fault meant for the
    // request under test.
    if (OF_THE_LOGIN.includes(frame.cmd)) return undefined;
    seen.push({ ...frame, at: clock.now - start });
    const kind = faults.shift();
    return kind && ({ kind, ms: 1000 } as Fault);
  };
});

/** Sends a request and collects what its handler receives. */
function ask(sub = 'get_bag', options?: RequestOptions, args: object = {}, owner: object | null = null) {
  const answers: unknown[] = [];
  // With `many`, a second answer would appear as an extra element and fail the test.
  const handler = Handler.many(owner, (ok: boolean, details: object) => answers.push({ ok, ...details }));
  const main = sub === 'get_skills' ? 'skill' : 'bag';
  game.connection.sendRequest(main, sub, args, handler, '', options);
  return answers;
}

const got = [{ ok: true, item_list: expect.any(Array) }];
const lost = (why: string) => [{ ok: false, reason: '', lost: why }];

// An ordinary request gets its connection dropped before the default 3000 ms timeout, so it is
// resent and succeeds. With `needReSend: false` it ends as 'timeout', or as 'offline' when the
// connection is cut. After a 12-second timeout, only `needReSend: true` brings a resend.
test.each<[Fault['kind'], RequestOptions | undefined, unknown[]]>([
  ['loseReply', undefined, got],
  ['loseReply', { needReSend: false }, lost('timeout')],
  ['loseReply', { timeout: 12_000 }, lost('timeout')],
  ['loseReply', { timeout: 12_000, needReSend: true }, got],
  ['cutAfter', undefined, got],
  ['cutAfter', { needReSend: false }, lost('offline')],
  ['noResult', undefined, got],
  ['wrongSession', undefined, got],
  ['truncateReply', undefined, got],
  ['delayReply', undefined, got],
  ['repeatReply', undefined, got],
])('%s with %o completes exactly once', (kind, options, expected) => {
  faults = [kind];
  // A decryption error closes the connection; the player then reconnects.
  stage.once('EVENT_CRYPT_ERROR', game.connection, () => game.connection.disconnect());
  const answers = ask('get_bag', options);
  game.advance(20_000);
  expect(answers).toEqual(expected);
});

test('resends only the newer of two requests for one command, with its original session id', () => {
  faults = ['loseRequest', 'loseRequest'];
  const older = ask('get_bag', undefined, { first: true });
  game.advance(100);
  const newer = ask('get_bag');
  game.advance(10_000);
  expect([older, newer]).toEqual([lost('offline'), got]);
  // The skipped first entry is the older request; the empty `args` below prove that the newer one
  // went out again.
  const [, sent, again] = seen;
  expect(again).toMatchObject({ args: {}, ctrl: null, first_session_id: sent!.session_id });
  expect(again!.session_id).toBeGreaterThan(sent!.session_id);
});

test('sends only the last of the requests for one command that were made offline', () => {
  game.connection.disconnect();
  const answers = ['A', 'B'].map((choice) => ask('get_bag', undefined, { choice }));
  game.until(() => game.connection.getSocketStatus() !== 0);
  // C and D are newer than A and B. Within each pair the send times are equal, and among unsent
  // requests the later one wins such a tie, which leaves D.
  answers.push(...['C', 'D'].map((choice) => ask('get_bag', undefined, { choice })));
  game.advance(5000);
  expect(answers).toEqual([lost('offline'), lost('offline'), lost('offline'), got]);
  expect(seen.map(({ args }) => args)).toEqual([{ choice: 'D' }]);
});

test('a command that the server is slow with costs only one reconnect, until it has been quick again', () => {
  const record = game.server!.misbehave;
  const timesSent = (ms: number) => {
    game.server!.misbehave = (frame) =>
      record(frame) ?? (frame.cmd === 'bag' ? { kind: 'delayReply', ms } : undefined);
    seen = [];
    const answers = ask();
    game.advance(10_000);
    expect(answers).toEqual(got);
    return seen.length;
  };
  // The first 2700 ms delay breaks the connection, so the command is sent twice and is then known
  // as slow. The second is waited out. A reply after 100 ms, under the 2000 ms limit, clears the
  // mark, so the next delay costs a reconnect again.
  expect([2700, 2700, 100, 2700, 100].map(timesSent)).toEqual([2, 1, 1, 2, 1]);
});

test('a line that is always slow is given up only a few times', () => {
  game.server!.misbehave = () => ({ kind: 'delayReply', ms: 2700 });
  // Drops in this first minute are allowed, since they teach the connection which commands are
  // slow; the listener counts only later ones.
  game.advance(60_000);
  const drops: unknown[] = [];
  game.connection.on('EVENT_DISCONNECTED', drops, () => drops.push(clock.now));
  game.advance(60_000);
  expect([game.connection.authFinished, drops]).toEqual([true, []]);
});

test('never resends a request for another player, or for an owner that is gone', () => {
  const page = new Node();
  faults = ['loseRequest', 'loseRequest'];
  const must = ask('get_bag', { needReSend: true });
  const gone = ask('get_skills', undefined, {}, page);
  page.destroy();
  game.advance(50);
  game.connection.disconnect(GameConnection.DISCONNECT_TYPE.STOP);
  game.connection.checkIPAndVersion({ userId: 'someone_else' });
  game.connection.startConnect();
  game.advance(5000);
  expect(game.connection.authFinished).toBe(true);
  // The other player's login fails `must` as 'replaced', while the handler of the destroyed page
  // isn't called at all.
  expect([must, gone]).toEqual([lost('replaced'), []]);
  expect(seen).toHaveLength(2);
});

test('drops the connection when an ordinary request has had no response for 2100 ms', () => {
  const ends: number[] = [];
  const start = clock.now;
  game.connection.on('EVENT_DISCONNECTED', ends, () => ends.push(clock.now - start));
  faults = ['loseReply'];
  ask();
  game.advance(2050);
  expect(ends).toEqual([]);
  // This ends at 2650 ms, still short of the 3000 ms response timeout.
  game.advance(600);
  expect(ends).toHaveLength(1);
});

test('disables the control that started a request until it completes, whatever the outcome', () => {
  const button = new Node().size(100, 100);
  const presses: unknown[][] = [];
  button.onClick(button, () => presses.push(ask('get_bag', { hold: button, needReSend: false })));
  stage.addChild(button);
  faults = ['delayReply', 'loseReply'];
  tap(button);
  // The second tap hits a disabled button and starts nothing. The third and fourth work, because a
  // reply and a timeout both release it: four taps, three presses.
  tap(button);
  expect(presses).toHaveLength(1);
  game.advance(1100);
  expect(presses).toEqual([got]);
  tap(button);
  game.advance(15_000);
  tap(button);
  expect(presses).toHaveLength(3);
  button.destroy();
});
