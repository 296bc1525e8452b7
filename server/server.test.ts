/*
 * Runs the whole server and talks to it from outside, over WebSocket and HTTP. `start` gives each
 * caller its own server on a free port and closes it when the test ends. The test of killed
 * processes starts child processes instead, as its servers have to die without any closing.
 * Results are read from answers, closed connections and the log.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { afterAll, expect, onTestFinished, test } from 'vitest';
import { WebSocket } from 'ws';
import { tablesFrom } from './configuration/Tables';
import { type StartOptions, startServer } from './index';
import { WireClient } from './testing/WireClient';

const folder = mkdtempSync(join(tmpdir(), 'game-server-'));
afterAll(() => rmSync(folder, { recursive: true }));
const testLogin = { sessionCode: '123456', signature: 'woof' };

async function start(options: Partial<StartOptions> = {}) {
  const logged: string[] = [];
  const server = await startServer({
    port: 0,
    testLogin,
    tables: tablesFrom({ 'item/item': {} }),
    log: (text) => logged.push(text),
    ...options,
  });
  onTestFinished(() => server.close());
  return { ...server, logged };
}

test('an independent client signs in over an encrypted, compressed connection', async () => {
  const { socketUrl, logged } = await start({ tables: tablesFrom({ 'text/text': { 1: '狗' } }) });
  const client = await WireClient.open(socketUrl);
  expect((await client.request('bag/get_bag')).ctrl).toEqual({ type: 'auth', sub_type: 'not_auth' });
  expect(await client.signIn({ ...testLogin, signature: 'meow' })).toMatchObject({ ret: 1 });
  // Names that would lead out of a folder or hit a built-in property of objects are refused, and
  // the connection stays usable for the next attempt.
  for (const name of ['../rex', 'constructor', '__proto__'])
    expect(await client.signIn(testLogin, name)).toMatchObject({ ret: 1 });
  expect((await client.signIn(testLogin, '小狗')).ret_details).toMatchObject({ reason: '', user_id: '小狗' });

  const tables = await client.request('conf/get_batch_conf', { file_names: ['text/text', '__proto__'] });
  expect(tables.ret_details).toMatchObject({ batch_confs: { 'text/text': { content: { 1: '狗' } } } });
  expect(await client.request('user/get_user_info', { user_id: 'other' })).toMatchObject({ ret: 1 });
  expect((await client.request('user/sync_prop', { prop_type: 'all' })).ctrl).toMatchObject({
    sub_type: 'format_error',
  });
  await client.request('moon/fly');
  expect((await client.request('moon/fly')).ctrl).toEqual({ type: 'sys', sub_type: 'cmd_denied' });
  // Two denied requests give one line in the log, and the refused sign-ins before them give none.
  expect(logged).toEqual([expect.stringContaining('moon/fly')]);
});

test('a killed process keeps what it confirmed; a resend is not paid again, but a reloaded page is', async () => {
  const stateFile = join(folder, 'killed', 'state.json');
  const run = async () => {
    // Without the tsconfig, as `npm start` runs it.
    const script = `(await import('tsx/esm/api')).register({ tsconfig: false }); await import('./server/testing/serverProcess.ts')`;
    const child = spawn(process.execPath, ['--input-type=module', '-e', script, '', stateFile], {
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    onTestFinished(() => void child.kill('SIGKILL'));
    // The address is the first thing that the process prints. The login file is read after it,
    // when it has to exist already.
    const client = await WireClient.open(String(await once(child.stdout, 'data')).trim());
    const login = JSON.parse(readFileSync(join(folder, 'killed', 'login.json'), 'utf8'));
    await client.signIn(login);
    const args = { operator: login.signature, token: login.signature, sub_cmd: 'give', args: ['rex', 320] };
    return {
      client,
      earn: (envelope?: object) => client.request('qacmd/main', args, envelope),
      coins: async () => (await client.request('user/sync_basic_info')).ret_details.coin,
      // Waits for the exit, so that the next process doesn't share the files with a dying one.
      // SIGKILL leaves no moment for saving.
      kill: () => child.kill('SIGKILL') && once(child, 'exit'),
    };
  };

  const first = await run();
  await first.earn();
  const { sessionId } = first.client;
  await first.kill();

  const second = await run();
  // The same request under its first id: the 320 coins aren't paid again, so 1000 and 320 make
  // 1320.
  expect(await second.earn({ first_session_id: sessionId })).toMatchObject({ ret: 0 });
  expect(await second.coins()).toBe(1320);
  await second.kill();

  const reloaded = await run();
  await reloaded.earn();
  // The reloaded page counts its ids anew and reaches the same one, yet sends no
  // `first_session_id`, so this is a new request: 1320 + 320 = 1640.
  expect([reloaded.client.sessionId, await reloaded.coins()]).toEqual([sessionId, 1640]);
});

test('a login that names no role gets the one played last', async () => {
  const { socketUrl } = await start();
  const signIn = async (choice = {}) => {
    const client = await WireClient.open(socketUrl);
    return (await client.signIn(testLogin, 'rex', choice)).ret_details.user_id;
  };
  // Each sign-in opens a new connection, so the last role is remembered by the server. Role 2 is
  // then used without being named, until choosing 0 brings back the first.
  const roles = [await signIn(), await signIn({ select_lsid: 2 }), await signIn()];
  expect([...roles, await signIn({ select_lsid: 0 }), await signIn()]).toEqual([
    'rex',
    'rex.2',
    'rex.2',
    'rex',
    'rex',
  ]);
});

/**
 * Valid JSON, 20,000 lists deep and 40,000 characters long, on which code that recurses into it
 * may run out of stack.
 */
const DEEP = `${'['.repeat(20_000)}${']'.repeat(20_000)}`;
const SIGN_IN = '"cmd":"auth","sub_cmd":"do_auth_wx","args":{"session_code":"123456","signature":"woof"}';

test.each([
  ['no JSON', 'woof'],
  ['deeply nested arguments', `{"cmd":"item","sub_cmd":"use_item","session_id":9,"args":{"a":${DEEP}}}`],
  ['a list as first_session_id', `{${SIGN_IN},"session_id":9,"first_session_id":[1]}`],
  ['a list as user_id', `{${SIGN_IN},"session_id":9,"user_id":["rex"]}`],
])('a frame with %s closes its connection and nothing else', async (_, frame) => {
  const { socketUrl, game } = await start();
  game.state.addPlayer({ user_id: 'rex', star: 7 });
  const hostile = await WireClient.open(socketUrl);
  await hostile.signIn(testLogin, 'mallory');
  hostile.send(frame);
  await once(hostile.socket, 'close');

  // A second connection still finds the star of 7, so the process and the state have outlived the
  // bad frame.
  const client = await WireClient.open(socketUrl);
  await client.signIn(testLogin);
  expect((await client.request('user/sync_basic_info')).ret_details.star).toBe(7);
});

test('only this machine and the game’s own page get in', async () => {
  writeFileSync(join(folder, 'index.html'), 'woof');
  const { url, socketUrl, http } = await start({ content: [folder] });
  expect(http.address()).toMatchObject({ address: '127.0.0.1' });
  const get = async (path: string, headers: Record<string, string>) => {
    const [response] = await once(request(url + path, { headers }).end(), 'response');
    return `${response.statusCode} ${await text(response)}`;
  };
  const own = new URL(url).origin;
  expect(await get('', { origin: own })).toBe('200 woof');
  expect(await get('', { host: 'elsewhere.example' })).toMatch(/^403 Only this machine may play/);
  await once(new WebSocket(socketUrl, { origin: own }), 'open');
  // The host is right in these requests, but the origin isn't: another site, another port of this
  // machine, and the `null` that browsers send for pages without an origin of their own.
  for (const origin of ['http://elsewhere.example', 'http://localhost:1', 'null']) {
    expect(await get('debug/login', { origin })).toMatch(/^403/);
    expect((await fetch(`${url}report/log`, { method: 'POST', headers: { origin } })).status).toBe(403);
    // `once` rejects when the socket emits an error, here for the 401 that answers the handshake.
    await expect(once(new WebSocket(socketUrl, { origin }), 'open')).rejects.toThrow('401');
  }
});

test('reports are limited by size, and no post breaks their list', async () => {
  const { url } = await start();
  // Four strings of 400,000 characters together exceed the limit of about a million, the list of
  // empty lists exceeds it alone with three million, and the small report has to remain last.
  const bodies = [
    ...Array(4).fill(`"${'a'.repeat(400_000)}"`),
    `[${'[],'.repeat(1e6)}0]`,
    DEEP,
    '{"tag":"last"}',
  ];
  for (const body of bodies) await fetch(`${url}report/analytics`, { method: 'POST', body });
  const list = await (await fetch(`${url}report/list`)).text();
  expect(list.length).toBeLessThan(1_001_000);
  expect(JSON.parse(list).analytics.at(-1)).toEqual({ tag: 'last' });
});
