import { expect, test, vi } from 'vitest';
import { FeatureCommand } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { clock, Handler, stage } from '#engine';
import type { Feature } from '#server/Feature';
import type { Fault } from '#server/faults';
import type { Frame } from '#server/frames';
import type { Session } from '#server/Session';
import { testConnection } from '#testing/testConnection';
import { CMD } from './CMD';
import { GameConnection } from './GameConnection';
import type { ReplyHandler } from './Request';

const FAULTS = 1000;
/** State-changing commands, each sent again as soon as it completes. */
const ACTIONS = ['a', 'b', 'c', 'd'];

/** A seeded generator, so that every run has the same faults. */
function seeded(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state * 1103515245 + 12345) % 2 ** 31;
    return state / 2 ** 31;
  };
}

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
const SHAPES = [null, 'meow', [], {}];
const { data, auth, sys, stream } = CMD.CTRL_TYPE;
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

test('a session survives a thousand faults: every request completes, and each change is applied once', async () => {
  const random = seeded(7);
  vi.spyOn(Math, 'random').mockImplementation(random);
  const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)]!;
  const counting: Feature = {
    handlers: Object.fromEntries(
      ACTIONS.map((sub) => [
        `test/${sub}`,
        ({ id }: { id: string }, { player }: Session) => {
          player.blocked.push(id);
          return { id };
        },
      ]),
    ),
  };
  const game = await testConnection({}, { features: [counting], log: () => {} });
  const { connection } = game;

  Player.register();
  stage.on('EVENT_CRYPT_ERROR', player, player.stopAndSignIn);
  connection.on('EVENT_LOGIN_FAILED', player, player.signInSoon);

  let faults = 0;
  const misbehave = ({ cmd }: Frame): Fault | undefined => {
    if (faults >= FAULTS || random() > 0.3) return undefined;
    faults++;
    if (random() < 0.05) {
      clock.once(0, {}, () => game.stopServer());
      clock.once(random() * 3000, {}, () => {
        game.startServer();
        game.server!.misbehave = misbehave;
      });
    }
    const kind = pick([...WIRE, 'control'] as Fault['kind'][]);
    const [type, sub_type] = pick(cmd === 'test' ? LATER : [...LATER, ...NEVER]) as [string, string];
    return { kind, ms: random() * 4000, ctrl: { type, sub_type }, details: pick(SHAPES) } as Fault;
  };
  game.server!.misbehave = misbehave;

  const answers = new Map<string, boolean[]>();
  const ask = (main: string, sub: string, needReSend: boolean | undefined, then: () => void): void => {
    const id = `${main}/${sub} ${answers.size}`;
    answers.set(id, []);
    const handler = Handler.many(null, (ok: boolean) => {
      answers.get(id)!.push(ok);
      then();
    });
    connection.sendRequest(main, sub, { id }, handler as unknown as ReplyHandler, '', { needReSend });
  };
  const keepAsking = (main: string, sub: string, needReSend?: boolean): void => {
    if (faults < FAULTS)
      ask(main, sub, needReSend, () => clock.once(200, {}, keepAsking, main, sub, needReSend));
  };
  for (const sub of ACTIONS) keepAsking('test', sub, true);
  keepAsking('bag', 'get_bag');
  keepAsking('skill', 'get_skills', false);

  while (faults < FAULTS) clock.advance(1000, 50);
  clock.advance(300_000, 50); // reconnects have backed off by now

  const timesDone = (id: string) => game.player.blocked.filter((done) => done === id).length;
  expect(connection.authFinished).toBe(true);
  expect([...answers].filter(([, all]) => all.length !== 1)).toEqual([]);
  const changes = [...answers].filter(([id]) => id.startsWith('test'));
  expect(changes.length).toBeGreaterThan(200);
  expect(changes.filter(([id, [ok]]) => !ok || timesDone(id) !== 1)).toEqual([]);
});
