import { gameConfig } from '#core/gameConfig';
import { device, httpGet } from '#engine';
import type { TestLogin } from '#net/GameClient';
import { miniHost } from '#platform/miniHost';
import { sdkPlatform } from '#platform/sdkPlatform';
import { parseJSON } from '#util/json';

/** Whether the client runs as a plain web page, without channel accounts. */
export const hasNoAccounts = (): boolean => !device.native && !miniHost() && !sdkPlatform()?.doAuth;

/** Passes the build's test credentials, or else those of the local game server, or null if there are none. */
export function requestTestLogin(
  serverUrl: string,
  owner: object,
  done: (login: TestLogin | null) => void,
): void {
  const { test_session_code: sessionCode, test_signature: signature } = gameConfig;
  if (sessionCode && signature) return done({ sessionCode, signature });
  const address = `${serverUrl.replace(/^ws/, 'http').replace(/\/?$/, '/')}debug/login`;
  httpGet(address, owner, ({ ok, data }) => done(ok ? parse(data) : null));
}

function parse(data: unknown): TestLogin | null {
  const login = parseJSON<Partial<TestLogin>>(String(data));
  return login?.sessionCode && login.signature ? (login as TestLogin) : null;
}
