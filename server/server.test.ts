import { once } from 'node:events';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, afterEach, expect, test } from 'vitest';
import { WebSocket } from 'ws';
import { SocketData } from '#net/SocketData';
import { CryptUtils } from '#util/crypt/CryptUtils';
import { tablesFrom } from './configuration/Tables';
import { type RunningServer, startServer } from './index';

const folder = mkdtempSync(join(tmpdir(), 'game-server-'));
const testLogin = { sessionCode: '123456', signature: 'woof' };
let server: RunningServer;
afterEach(() => server.close());
afterAll(() => rmSync(folder, { recursive: true }));

/** Speaks the wire protocol by hand. */
async function openLine(url: string) {
  const socket = new WebSocket(url);
  await new Promise((resolve) => socket.once('open', resolve));
  const crypt = { enable: false, token: '' };
  const gzip = { enable: true, compress_method: 'gzip' };
  let id = 0;
  const ask = async (cmd: string, sub: string, args: object = {}) => {
    const request = { cmd, sub_cmd: sub, args, session_id: ++id, user_id: 'rex', ctrl: '' };
    socket.send(SocketData.encode(request, crypt)!);
    const data = await new Promise<string>((resolve) =>
      socket.once('message', (data) => resolve(String(data))),
    );
    return SocketData.decode(data, crypt, gzip) as { ret: number; ret_details: Record<string, unknown> };
  };
  const { ret_details } = await ask('auth', 'pre_do_auth', { channel: 'wx', accept_compress: ['gzip'] });
  Object.assign(crypt, { enable: true, token: CryptUtils.atob(ret_details.token as string) });
  return { ask, socket };
}

const login = { session_code: '123456', signature: 'woof', rawData: '{}' };

test('a client signs in over an encrypted line and finds its state after a restart', async () => {
  const stateFile = join(folder, 'state.json');
  server = await startServer({
    port: 0,
    stateFile,
    testLogin,
    tables: tablesFrom({ 'text/text': { 1: '狗' } }),
  });
  const { ask } = await openLine(server.line);
  expect(await ask('bag', 'get_bag')).toMatchObject({ ctrl: { type: 'auth', sub_type: 'not_auth' } });
  expect(await ask('auth', 'do_auth_wx', { ...login, signature: 'meow' })).toMatchObject({
    ret: 1,
    ret_details: { reason: 'the login is not valid' },
  });
  expect(await ask('auth', 'do_auth_wx', login)).toMatchObject({
    ret: 0,
    ret_details: { reason: '', user_id: 'rex' },
  });
  expect(await ask('conf', 'get_batch_conf', { file_names: ['text/text', '__proto__'] })).toMatchObject({
    ret_details: { batch_confs: { 'text/text': { content: { 1: '狗' } } } },
  });
  server.game.state.player('rex')!.star = 77;
  await server.close();

  server = await startServer({ port: 0, stateFile, testLogin });
  const again = await openLine(server.line);
  await again.ask('auth', 'do_auth_wx', login);
  expect(await again.ask('user', 'get_user_info', { user_id: 'rex' })).toMatchObject({
    ret_details: { star: 77 },
  });
  expect(await again.ask('user', 'get_user_info', { user_id: 'other' })).toMatchObject({ ret: 1 });
});

test('what nobody answers is refused and logged once; malformed arguments change nothing', async () => {
  const logged: string[] = [];
  server = await startServer({ port: 0, testLogin, log: (line) => logged.push(line) });
  const { ask, socket } = await openLine(server.line);
  await ask('auth', 'do_auth_wx', login);
  for (let i = 0; i < 2; i++) {
    expect(await ask('moon', 'fly')).toMatchObject({ ctrl: { type: 'sys', sub_type: 'cmd_denied' } });
  }
  expect(await ask('user', 'sync_prop', { prop_type: 'all' })).toMatchObject({
    ctrl: { sub_type: 'format_error' },
  });
  expect(logged).toEqual(['nothing answers moon/fly']);
  socket.send('no frame at all');
  await once(socket, 'close');
});

test('state that cannot be read is put aside', async () => {
  const stateFile = join(folder, 'damaged.json');
  writeFileSync(stateFile, '{"players":');
  server = await startServer({ port: 0, stateFile });
  expect(readFileSync(`${stateFile}.damaged`, 'utf8')).toBe('{"players":');
});

test('files and reports share the port with the game line', async () => {
  writeFileSync(join(folder, 'index.html'), 'woof');
  server = await startServer({ port: 0, content: [folder] });
  expect(await (await fetch(server.url)).text()).toBe('woof');
  await fetch(`${server.url}report/log`, { method: 'POST', body: '{"tag":"login"}' });
  expect(await (await fetch(`${server.url}report/list`)).json()).toMatchObject({ log: [{ tag: 'login' }] });
  const stranger = request(`${server.url}debug/login`, { headers: { host: 'elsewhere.example' } }).end();
  const [answer] = await once(stranger, 'response');
  expect(answer.statusCode).toBe(403);
  answer.resume();
});
