/*
 * Tests saving from a handler's change to a restarted server, with real files in a temporary
 * folder. `connect` signs a player in and gives a `run` that puts its work into the shared
 * `handler` and sends the command that calls it. Several tests compare `stateOf` the running
 * server with that of a new one started on the same files, so memory and disk have to agree.
 * `prepareTheft` and `steal` supply a common starting point and a change wide enough to show
 * incomplete undoing.
 */
import * as fs from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { takeErrors } from '../../src/engine/host/headless.setup';
import type { Feature } from '../Feature';
import { features as gameFeatures } from '../features';
import { GameServer } from '../GameServer';
import { localLogin } from '../localLogin';
import { actAs } from '../neighbours/actAs';
import { Refused } from '../refusals';
import type { Session } from '../Session';
import { fileStorage } from './fileStorage';

let folder: string;
let file: string;
let logged: string[];
beforeEach(() => {
  folder = fs.mkdtempSync(join(tmpdir(), 'game-saves-'));
  file = join(folder, 'state.json');
  logged = [];
});
afterEach(() => fs.rmSync(folder, { recursive: true }));
const log = (text: string) => void logged.push(text);

/** What `test/run` does. */
let handler: (session: Session) => unknown;

/** Time stands still, so that only the requests change something. */
const time = { now: () => Date.UTC(2026, 0, 5), after: () => {} };

/** Starts a server on the files as they are. No server is closed, as if each had been killed. */
function start(...features: object[]): GameServer {
  // `handler` is looked up at each call, so a running request can swap it before it calls
  // `test/run` again.
  const handlers = { 'test/run': (_: unknown, session: Session) => handler(session) ?? {} };
  return new GameServer({
    storage: fileStorage(file),
    time,
    log,
    features: [...gameFeatures, { handlers }, ...features] as Feature[],
  });
}

function connect(server: GameServer, userId: string) {
  const received: Record<string, unknown>[] = [];
  const session = server.connect({
    address: '',
    send: (data) => received.push(JSON.parse(data)),
    close() {},
  });
  session.signIn(server.state.player(userId) ?? server.state.addPlayer({ user_id: userId }));
  let id = 0;
  // Needs the answer to be sent within `receive`, as it returns the last message so far. Without
  // `first_session_id`, JSON drops that key and the request counts as a new one.
  const run = (work: typeof handler, first_session_id?: number) => {
    handler = work;
    session.receive(
      JSON.stringify({ cmd: 'test', sub_cmd: 'run', args: {}, session_id: ++id, first_session_id }),
    );
    return received.at(-1)!;
  };
  return { session, received, run };
}

/** Changes two players and the world, at the top level and below, creates a player and sends a push. */
function steal({ server, player }: Session): void {
  const bob = [...server.state.allPlayers()].find(({ user_id }) => user_id === 'bob')!;
  player.coin += 100;
  player.source = 'theft';
  delete bob.bag[70001];
  bob.blocked.push(player.user_id);
  server.state.world.neighbour_steps.push('theft');
  server.state.addPlayer({ user_id: 'witness' });
  server.push('bob', 'achieve/dyn_achieve', { achieve_list: [1] });
}

function prepareTheft() {
  const server = start();
  const [rex, bob] = [connect(server, 'rex'), connect(server, 'bob')];
  bob.session.streams.set('common', 1);
  // The journal exists once this has run; the test of failed writes renames it and would stop
  // there otherwise.
  rex.run(() => {});
  return { server, rex, bob };
}

const stateOf = ({ state }: GameServer) => JSON.parse(JSON.stringify([state.world, ...state.allPlayers()]));

test('everything that a request changes is saved before the response, and nothing else is written', () => {
  const { server, rex, bob } = prepareTheft();
  rex.run(steal);
  expect(bob.received).toHaveLength(1);

  const journal = () => fs.readFileSync(`${file}.journal`, 'utf8');
  const before = journal();
  // Reading every player makes the tracker copy fields, but their JSON is unchanged, so not a byte
  // may be added.
  rex.run(({ server }) => ({ everyone: [...server.state.allPlayers()] }));
  expect(journal()).toBe(before);
  rex.run(({ player }) => void player.gender++);
  expect(journal().length - before.length).toBeLessThan(200);

  expect(stateOf(start())).toEqual(stateOf(server));
});

// The last column counts the errors reported: a refusal is an ordinary answer, the others are
// faults. NaN would turn into null in JSON, and a bag that holds itself can't be written as JSON
// at all.
test.each<[string, (session: Session) => unknown, errors: number]>([
  ['is refused', () => raise(new Refused('no')), 0],
  ['throws', () => raise(new TypeError('bug')), 1],
  ['makes a number NaN', ({ player }) => Object.assign(player, { gender: Number.NaN }), 1],
  ['makes the state circular', ({ player }) => void Object.assign(player.bag, { 1: player.bag }), 1],
])('a request that %s changes nothing and pushes nothing', (_, fail, errors) => {
  const { server, rex, bob } = prepareTheft();
  const before = stateOf(server);
  const response = rex.run((session) => {
    steal(session);
    return fail(session);
  });
  expect([response.ret, bob.received, takeErrors().length, logged.length]).toEqual([1, [], errors, errors]);
  expect([stateOf(server), stateOf(start())]).toEqual([before, before]);
});

function raise(error: Error): never {
  throw error;
}

test('a refused request made for another player is undone without the request around it', () => {
  const { server, rex, bob } = prepareTheft();
  rex.run(({ player }) => {
    player.coin = 5;
    handler = (session) => {
      steal(session);
      throw new Refused('no');
    };
    actAs(server, player, 'test/run' as never, {});
  });
  // The outer request's 5 coins must be on disk, while the inner theft leaves no trace: nobody
  // blocked by bob and no witness.
  const { state } = start();
  expect([state.player('rex')!.coin, state.player('bob')!.blocked, state.player('witness')]).toEqual([
    5,
    [],
    undefined,
  ]);
  expect(bob.received).toEqual([]);
});

test('a failed write rejects the request, and the server goes on once it can write again', () => {
  const { server, rex, bob } = prepareTheft();
  const before = stateOf(server);
  const journal = `${file}.journal`;
  fs.renameSync(journal, `${file}.aside`);
  fs.mkdirSync(journal);
  expect([rex.run(steal).ret, takeErrors().length, bob.received, stateOf(server)]).toEqual([
    1,
    1,
    [],
    before,
  ]);
  // With nothing to save, a request succeeds even while the journal can't be written.
  expect(rex.run(() => {}).ret).toBe(0);

  fs.rmdirSync(journal);
  fs.renameSync(`${file}.aside`, journal);
  // The failed append left `torn` set, so the next one first cuts the journal back to its complete
  // lines. Otherwise the new entry would be glued to this fragment and be lost with it at the next
  // load.
  fs.appendFileSync(journal, '{"changes":[{"us'); // what a full disk leaves behind
  expect(rex.run(steal).ret).toBe(0);
  fs.appendFileSync(journal, '{"changes":[{"us'); // what a kill leaves behind
  logged = [];
  // A new server drops what follows the last line break without calling it damage, so the log
  // stays empty.
  expect([stateOf(start()), logged]).toEqual([stateOf(server), []]);
});

test('a resent request gets its first response, however long, and also after a restart', () => {
  const buy = ({ player }: Session) => {
    player.achieves.push(1);
    return { list: player.achieves, padding: 'x'.repeat(20_000) };
  };
  const rex = connect(start(), 'rex');
  const { ret_details } = rex.run(buy);
  rex.run(buy);
  // Requests 1 and 2 ran, so the list holds two entries by now; request 3 names 1 as its first
  // sending and must get the answer with a single entry.
  expect(rex.run(buy, 1).ret_details).toEqual(ret_details);
  start(); // moves the journal into the snapshot
  const again = connect(start(), 'rex');
  expect(again.run(buy, 1).ret_details).toEqual(ret_details);
  expect(again.session.player.achieves).toEqual([1, 1]);
});

test.each([
  ['request "bag/get_bag"', { handlers: { 'bag/get_bag': () => ({}) } }],
  ['route "/report/log"', { routes: { '/report/log': () => ({}) } }],
  ['debug command "give"', { debug: { give: () => '' } }],
  ['player field "coin"', { newPlayer: () => ({ coin: 0 }) }],
  ['world field "orders"', { newWorld: () => ({ orders: {} }) }],
])('a second %s stops the start', (name, feature) => {
  expect(() => start(feature)).toThrow(`${name} is defined twice`);
});

test('an old save gets new fields at every depth, but not the starter items that were used up', () => {
  // Used for the world and the player alike: the score of 7 has to stay, and the 3 tickets have to
  // be added beside it.
  const old = { joust: { score: 7 } };
  const players = { rex: { user_id: 'rex', coin: 5, bag: {}, ...old } };
  fs.writeFileSync(
    file,
    JSON.stringify({ world: old, players, replies: { 'rex a/b': [{ id: 1, reply: {} }] } }),
  );
  const initial = () => ({ joust: { score: 0, tickets: 3 } });
  const [world, rex] = stateOf(start({ newPlayer: initial, newWorld: initial }));
  expect([world.joust, rex.joust]).toEqual(Array(2).fill({ score: 7, tickets: 3 }));
  // The empty bag stays empty, since its item ids count as content, while the absent `strength`
  // gets its initial 50. The unknown `replies` key isn't read and causes no message.
  expect([rex.coin, rex.bag, rex.strength, logged]).toEqual([5, {}, 50, []]);
});

test('every damaged save is kept and explained, and the sound players are loaded', () => {
  const bob = '"bob":{"user_id":"bob"}';
  const saves: [text: string, problem: string, loaded: string[]][] = [
    ['{"players":', "the snapshot can't be read", []],
    [`{"players":{"rex":null,${bob}}}`, 'players.rex is not an object', ['bob']],
    [`{"players":{"rex":{"user_id":"rex","coin":"1000"},${bob}}}`, 'rex.coin should be number', ['bob']],
    [`{"world":{"orders":[]},"players":{${bob}}}`, 'world.orders should be object', ['bob']],
  ];
  for (const [text, problem, loaded] of saves) {
    fs.writeFileSync(file, text);
    expect([...start().state.allPlayers()].map(({ user_id }) => user_id)).toEqual(loaded);
    expect(logged.pop()).toContain(problem);
  }
  // Each start copied the damaged text to a new name: `.damaged`, then `-2` to `-4`, which sort in
  // the order of `saves`.
  const copies = fs.readdirSync(folder).filter((name) => name.includes('damaged'));
  expect(copies.sort().map((name) => fs.readFileSync(join(folder, name), 'utf8'))).toEqual(
    saves.map(([text]) => text),
  );
});

test('a damaged login file is kept and replaced', () => {
  fs.writeFileSync(file, '{}');
  const login = localLogin(file, log);
  expect(login.signature).toHaveLength(32);
  // The second call has to read the replaced file: same login, and no second message.
  expect([localLogin(file, log), fs.readFileSync(`${file}.damaged`, 'utf8'), logged.length]).toEqual([
    login,
    '{}',
    1,
  ]);
});
