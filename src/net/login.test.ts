/*
 * Checks signing in and what depends on it: roles and servers, rejected logins, the address and
 * version to connect with, the display of refusals, and the payment switch. Each test starts from
 * a signed-in player and mostly signs in again under changed conditions, either through
 * `signInWith` or by calling `startConnect`. `events` collects the disconnection types and the
 * login failures in the order in which they happen.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { FeatureCommand } from '#core/FeatureCommand';
import { SPECIAL_ENTRY } from '#platform/SPECIAL_ENTRY';
import { sdkPlatform } from '#platform/sdkPlatform';
import type { TestChannel } from '#testing/testChannel';
import { type TestGame, testConnection } from '#testing/testConnection';
import { accounts, getRoleList, getServerList } from './accounts';
import { GameMessageMgr } from './GameMessageMgr';
import type { AuthRecord } from './requests/connection';
import { onQueryPlatFormSwitch, queryPlatformSwitch } from './serviceRequests';

const { IOS_PAY_BY_CS } = SPECIAL_ENTRY;
let game: TestGame;
let channel: TestChannel;
const events: string[] = [];
const listener = {
  onEnd: (type: string) => void events.push(type),
  onRefused: (reason: string) => void events.push(reason),
};
beforeEach(async () => {
  game = await testConnection({ name: 'Rex', star: 9, icon: '' }, { log: () => {} });
  channel = sdkPlatform() as unknown as TestChannel;
  events.length = 0;
  game.connection.on('EVENT_DISCONNECTED', listener, listener.onEnd);
  game.connection.on('EVENT_LOGIN_FAILED', listener, listener.onRefused);
});

/** Signs in again, with what the channel adds to the auth request. */
function signInWith(added: Partial<AuthRecord>): string | undefined {
  // Changes the auth record just before it is sent, in the place where a channel adds its own
  // fields.
  channel.checkAuthData = (record) => Object.assign(record, added);
  game.connection.startConnect();
  game.advance(1000);
  // Undefined means that the login was rejected or hasn't finished within the second.
  return game.connection.authFinished ? game.connection.userId : undefined;
}

test('an account has one role per server, and can only select its own roles', () => {
  const first = game.userId;
  const second = signInWith({ select_lsid: 2 });
  expect(second).not.toBe(first);
  expect(signInWith({ select_lsid: 2 })).toBe(second);
  expect(signInWith({ select_user_id: first })).toBe(first);

  getServerList();
  getRoleList();
  game.advance(100);
  expect(accounts.serverCount).toBe(3);
  // The role was created with an empty icon, and the list gives it the default picture. Roles are
  // stored by server: the first login chose none and is found under 0, the second under 2.
  expect(accounts.roles.get(0)).toMatchObject({ name: 'Rex', star: 9, icon: 'game/social/img_head.png' });
  expect(accounts.roles.get(2)).toMatchObject({ user_id: second });
});

test.each<[string, Partial<AuthRecord>]>([
  ['no such role', { select_user_id: 'someone_else' }],
  ['the login is not valid', { signature: 'meow' }],
])('a rejected login closes the connection: %s', (reason, added) => {
  // The role must exist, so that the first case is refused because it belongs to someone else.
  game.server!.state.addPlayer({ user_id: 'someone_else' });
  expect(signInWith(added)).toBeUndefined();
  // The connection ends before the failure is reported, so the order of the two entries matters.
  expect(events).toEqual(['auth_fail', reason]);
});

test("the host's answer counts only for the connection that has asked for it", () => {
  const auths = vi.spyOn(game.connection, 'doAuth');
  game.connection.startConnect();
  channel.event('EVENT_USER_INFO_RET'); // asked for by the last connection, before this one is encrypted
  expect(auths).not.toHaveBeenCalled();
  game.until(() => game.connection.authFinished);
  channel.event('EVENT_USER_INFO_RET');
  // The count covers the whole sign-in together with the further event, so no second auth is
  // started.
  expect(auths).toHaveBeenCalledOnce();
});

// A version of 1 is the value set before the call, left as it was. An `http` address isn't used,
// and a `ws` address becomes `wss` unless it is the local 127.0.0.1.
test.each([
  [{ version: '12,345', ip: 'wss://game.example' }, 12345, 'wss://game.example'],
  [{ version: '1,234,567', ip: 'http://game.example' }, 1, 'ws://localhost'],
  [{ version: '', ip: 'ws://game.example:80/line' }, 1, 'wss://game.example:80/line'],
  [{ ip: 'ws://127.0.0.1:8080' }, 1, 'ws://127.0.0.1:8080'],
])('%o gives version %s and address %s', (info, version, address) => {
  const opened: string[] = [];
  const { openSocket } = game.connection;
  // Records the address and still opens the test's socket.
  game.connection.openSocket = (to) => {
    opened.push(to);
    return openSocket(to);
  };
  game.connection.clientVer = 1;
  game.connection.checkIPAndVersion(info);
  game.connection.startConnect();
  expect([game.connection.clientVer, opened]).toEqual([version, [address]]);
});

test('a rejection shows its reason, unless the caller handles it', () => {
  const shown: string[] = [];
  class Tips extends FeatureCommand {
    static override readonly commands = ['SHOW_TIPS'] as const;
    _do_show_tips({ text }: { text: string }): void {
      shown.push(text);
    }
  }
  Tips.register();
  const args = { user_id: 'someone_else' };
  const taken: string[] = [];
  // Has no `onRefused`, so its reason goes to the tip. The next request handles its own refusal
  // and must not show one, hence one entry in each list.
  GameMessageMgr.ask('user/get_user_info', args);
  GameMessageMgr.ask('user/get_user_info', args, undefined, {
    onRefused: ({ reason }) => taken.push(reason),
  });
  game.advance(100);
  // Removed before the comparison, so that a failure doesn't leave the command registered for
  // later tests.
  Tips.remove();
  const reason = 'this record belongs to another player';
  expect({ shown, taken }).toEqual({ shown: [reason], taken: [reason] });
});

test('the platform switch controls web payments', () => {
  onQueryPlatFormSwitch(true, { market_control: { ios_market_switch: 1 } }, '');
  expect(channel.hasSpecialEntry(IOS_PAY_BY_CS)).toBe(true);
  // A failed query must leave the entry as the last successful one set it.
  onQueryPlatFormSwitch(false, { reason: '' }, '');
  expect(channel.hasSpecialEntry(IOS_PAY_BY_CS)).toBe(true);
  // This time the answer comes from the test server, and it switches the entry off.
  queryPlatformSwitch();
  game.advance(100);
  expect(channel.hasSpecialEntry(IOS_PAY_BY_CS)).toBe(false);
});
