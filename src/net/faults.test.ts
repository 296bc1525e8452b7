/*
 * Runs the client against a server that loses, garbles, repeats and refuses frames at random,
 * restarts, and sees the page reloaded. The `counting` feature writes the id of each executed
 * request to the saved player, and the tests compare that list with the answers which the client
 * received. `player` and `Player` do what a person would: confirm prompts and sign in again. A
 * short test first isolates the case of a reload, then the long one mixes everything.
 */
import { expect, test } from 'vitest';
import { connectionReactions } from '#boot/connectionReactions';
import { FeatureCommand } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { clock, Handler, release, stage } from '#engine';
import type { Feature } from '#server/Feature';
import { type Fault, inTurn } from '#server/faults';
import type { Frame } from '#server/frames';
import type { Session } from '#server/Session';
import { SERVER_URL, testConnection } from '#testing/testConnection';
import { useSeed } from '#testing/useSeed';
import { CMD } from './CMD';
import { GameConnection } from './GameConnection';

const FAULTS = 1000;
/** State-changing commands, each sent again as soon as it completes. */
const ACTIONS = ['a', 'b', 'c', 'd'];

/** Makes the responses to one of the commands long. */
const PADDING = 'woof'.repeat(3000);

const WIRE: Fault['kind'][] = [
  'loseRequest',
  'garbleRequest',
  'repeatRequest',
  'cutBefore',
  'loseReply',
  'garbleReply',
  'truncateReply',
  'repeatReply',
  'wrongSession',
  'noResult',
  'cutAfter',
  'delayReply',
  'wrongShape',
];
/**
 * Details for the `wrongShape` fault, none of which is what a handler expects.
 */
const SHAPES = [null, 'meow', [], {}];
const { data, auth, sys, stream } = CMD.CTRL_TYPE;
/**
 * Control packets after which the request can still be executed. The `test` commands get only
 * these, because the long test requires each of them to succeed in the end.
 */
const LATER = [
  [data, 'no_user_data'],
  [auth, 'not_auth'],
  ...['404', 'busy', 'retry', 'maintain', 'review', 'channel_error'].map((sub) => [sys, sub]),
  [stream, 'replace_stream'],
];
/** Control packets which mean that the request won't be executed. */
const NEVER = [
  [sys, 'format_error'],
  [sys, 'cmd_denied'],
  [stream, 'finish_stream'],
  [stream, 'stop_stream'],
];

/** Signs in again whenever the client returns to the login scene. */
const player = {
  signInSoon: (): void => clock.once(1000, player, player.signIn),
  signIn: (): void => notify('LOGIN', {}),
  stopAndSignIn(): void {
    GameConnection.getInstance().disconnect(GameConnection.DISCONNECT_TYPE.STOP);
    player.signInSoon();
  },
};

/** Confirms every prompt. */
class Player extends FeatureCommand {
  static override readonly commands = ['SWITCH_SCENE', 'SHOW_MSG', 'LOGIN_REVIEW'] as const;

  _do_switch_scene(): void {
    player.signInSoon();
  }
  _do_show_msg({ onConfirm }: { onConfirm?: Handler }): void {
    onConfirm?.run();
  }
  _do_login_review(): void {
    player.stopAndSignIn();
  }
}

/** Records in the saved state which requests were carried out. */
const counting: Feature = {
  handlers: Object.fromEntries(
    ACTIONS.map((sub) => [
      `test/${sub}`,
      ({ id }: { id: string }, { player }: Session) => {
        // Appends without looking for the id, so a request that is executed twice leaves two
        // entries.
        player.blocked.push(id);
        return { id, padding: sub === 'a' ? PADDING : '' };
      },
    ]),
  ),
};

/** Replaces the connection with that of a new run of the client, which knows nothing of the requests in flight. */
function reloadPage(): void {
  const old = GameConnection.getInstance();
  old.disconnect(GameConnection.DISCONNECT_TYPE.STOP);
  release(old);
  // Makes the next `getInstance` create a new connection instead of returning the old one.
  Reflect.deleteProperty(GameConnection, 'instance');
  const connection = GameConnection.getInstance();
  // A new connection doesn't know the test's server, so it takes over the function that opens
  // sockets to it. The listener below is also bound to one instance and must be added again.
  connection.openSocket = old.openSocket;
  connectionReactions.start(connection);
  connection.on('EVENT_LOGIN_FAILED', player, player.signInSoon);
  // Signs in as the same user, so the server meets a new page for a player whose requests it has
  // already handled.
  notify('LOGIN', { ip: SERVER_URL, version: '1', userId: old.userId });
}

test('a request resent after a reload is not mistaken for one of the previous page', async () => {
  const game = await testConnection({}, { features: [counting] });
  for (const page of ['first', 'second']) {
    reloadPage();
    const connection = GameConnection.getInstance();
    game.until(() => connection.authFinished);
    // Set after the sign-in, so that the cut hits the request below and forces a resend.
    if (page === 'second') game.server!.misbehave = inTurn({ kind: 'cutBefore' });
    for (let i = page === 'first' ? 8 : 1; i > 0; i--) connection.sendRequest('test', 'b', { id: page });
    game.advance(100);
  }
  game.advance(5000);
  // Skips seven of the first page's eight requests. A second page's request taken for an old one
  // would be missing here, and one executed twice would add an entry.
  expect(game.player.blocked.slice(7)).toEqual(['first', 'second']);
});

test('through a thousand faults, restarts and reloads, every request completes and each change is applied once', async () => {
  // Seeds the random choices, so that a failing run can be repeated.
  useSeed(7);
  const { random } = Math;
  const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)]!;
  const game = await testConnection({}, { features: [counting], log: () => {} });

  Player.register();
  stage.on('EVENT_CRYPT_ERROR', player, player.stopAndSignIn);
  game.connection.on('EVENT_LOGIN_FAILED', player, player.signInSoon);

  let faults = 0;
  const misbehave = ({ cmd }: Frame): Fault | undefined => {
    // About three in ten frames get a fault, until the thousand are used up.
    if (faults >= FAULTS || random() > 0.3) return undefined;
    faults++;
    if (random() < 0.05) {
      // Deferred, so that the server doesn't stop while it is still handling this frame. It starts
      // again within 3 seconds and needs `misbehave` set anew.
      clock.once(0, {}, () => game.stopServer());
      clock.once(random() * 3000, {}, () => {
        game.startServer();
        game.server!.misbehave = misbehave;
      });
    }
    const kind = pick([...WIRE, 'control'] as Fault['kind'][]);
    const [type, sub_type] = pick(cmd === 'test' ? LATER : [...LATER, ...NEVER]) as [string, string];
    return { kind, ms: random() * 4000, ctrl: { type, sub_type }, details: pick(SHAPES) };
  };
  game.server!.misbehave = misbehave;

  const requests: { id: string; run: GameConnection; results: boolean[]; abandoned?: boolean }[] = [];
  const keepSending = (run: GameConnection, main: string, sub: string, needReSend?: boolean): void => {
    // Ends the chain when the faults are used up or the page has been reloaded; `play` starts new
    // chains for the new page.
    if (faults >= FAULTS || run !== GameConnection.getInstance()) return;
    const request = { id: `${main}/${sub} ${requests.length}`, run, results: [] as boolean[] };
    // Recorded before it is sent, so a request that never gets an answer is still checked.
    requests.push(request);
    const handler = Handler.many(null, (ok: boolean) => {
      request.results.push(ok);
      clock.once(200, {}, keepSending, run, main, sub, needReSend);
    });
    run.sendRequest(main, sub, { id: request.id }, handler, '', { needReSend });
  };
  const play = (): void => {
    const run = GameConnection.getInstance();
    // The three kinds of call cover `needReSend` as true, left out and false.
    for (const sub of ACTIONS) keepSending(run, 'test', sub, true);
    keepSending(run, 'bag', 'get_bag');
    keepSending(run, 'skill', 'get_skills', false);
  };

  play();
  let reloads = 0;
  while (faults < FAULTS) {
    clock.advance(1000, 50);
    if (random() > 0.1) continue;
    // The page that waited for these answers is about to go, so they are exempt from the check for
    // one result.
    for (const request of requests) request.abandoned ||= request.results.length === 0;
    reloadPage();
    reloads++;
    play();
  }
  clock.advance(300_000, 50); // reconnects have backed off by now

  expect(GameConnection.getInstance().authFinished).toBe(true);
  // Zero results would be a lost request and two a handler that ran twice.
  expect(requests.filter(({ results, abandoned }) => !abandoned && results.length !== 1)).toEqual([]);
  const changes = requests.filter(({ id, abandoned }) => id.startsWith('test') && !abandoned);
  const applied = game.player.blocked;
  expect(changes.length).toBeGreaterThan(200);
  expect(reloads).toBeGreaterThan(20);
  expect(changes.filter(({ id, results: [ok] }) => !ok || !applied.includes(id))).toEqual([]);
  // Includes abandoned requests, which may or may not have been executed, but not twice.
  expect(applied).toEqual([...new Set(applied)]);
});
