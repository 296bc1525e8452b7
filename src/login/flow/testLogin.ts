import { device, httpGet } from '#engine';
import type { TestLogin } from '#net/GameClient';
import { miniHost } from '#platform/miniHost';
import { parseJSON } from '#util/json';

/** Whether the client runs as a plain web page, without channel accounts. */
export const hasNoAccounts = (): boolean => !device.native && !miniHost();

/** Requests this machine's test credentials from the local game server; passes null if there are none. */
export function requestTestLogin(
  serverUrl: string,
  owner: object,
  done: (login: TestLogin | null) => void,
): void {
  const address = `${serverUrl.replace(/^ws/, 'http').replace(/\/?$/, '/')}debug/login`;
  httpGet(address, owner, ({ ok, data }) => done(ok ? parse(data) : null));
}

function parse(data: unknown): TestLogin | null {
  const login = parseJSON<Partial<TestLogin>>(String(data));
  return login?.sessionCode && login.signature ? (login as TestLogin) : null;
}
