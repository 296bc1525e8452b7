/*
 * Runs a sign-in end to end with a real server and a real WebSocket, then sends two requests over
 * the signed-in connection. The socket factory, the test login and the channel are put in place
 * before `startConnect`, and the requests wait for the login event.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { Handler } from '#engine';
import { debugMode } from '#log/debugMode';
import { setSdkPlatform } from '#platform/sdkPlatform';
import { type RunningServer, startServer } from '#server/index';
import { TestChannel } from '#testing/testChannel';
import { GameConnection } from './GameConnection';
import { GameMessageMgr } from './GameMessageMgr';

let server: RunningServer;
beforeAll(async () => {
  // Port 0 lets the system choose a free port, so the test takes the addresses from the running
  // server instead of fixing them.
  server = await startServer({ port: 0, log: () => {} });
  debugMode.IS_DEBUG = true;
  for (const method of ['log', 'warn'] as const) vi.spyOn(console, method).mockReturnValue();
});
afterAll(() => server.close());

test("a desktop signs in over a real socket with its own machine's credentials", async () => {
  const connection = GameConnection.getInstance();
  connection.openSocket = (address) => new WebSocket(address);
  connection.testLogin = await (await fetch(`${server.url}debug/login`)).json();
  setSdkPlatform(new TestChannel());
  connection.checkIPAndVersion({ ip: server.socketUrl, version: '1,000', userId: 'rex' });
  // The listener is registered before `startConnect`, so the event can't be raised before
  // something waits for it.
  const signedIn = new Promise<void>((resolve) => {
    connection.once('EVENT_LOGIN_SUCCEEDED', connection, resolve);
  });
  connection.startConnect();
  await signedIn;

  const name = await new Promise((resolve) => {
    GameMessageMgr.ask('user/get_user_info', { user_id: 'rex' }, (record) => resolve(record.name));
  });
  // The login says the client's language.
  expect(name).toBe('玩家');
  const message = await new Promise((resolve) => {
    const handler = Handler.once(null, (_: boolean, { msg }: { msg?: string }) => resolve(msg));
    GameMessageMgr.sendWizard('maintenance', handler as never, ['rex', 'off']);
  });
  expect(message).toBe('the server is open');
  connection.disconnect('stop');
});
