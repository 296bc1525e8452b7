import type { IncomingMessage } from 'node:http';

/** The only address that the server listens on. */
export const LOOPBACK = '127.0.0.1';

const LOCAL_HOST = /^(?:localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;

/**
 * Whether a request comes from the game's own page or from a program on this machine. Listening on loopback isn't
 * enough: any website open in the player's browser can send requests here (`Origin` shows that), or make its own name
 * resolve to this machine (`Host` shows that).
 */
export function isLocal({ headers: { host = '', origin } }: IncomingMessage): boolean {
  const server = LOCAL_HOST.exec(host);
  if (!server || origin === undefined) return server !== null;
  const page = LOCAL_HOST.exec(origin.replace(/^http:\/\//, ''));
  return page !== null && page[1] === server[1];
}

/** The page that everyone else gets. */
export function onlyLocalNotice({ socket }: IncomingMessage): string {
  const url = `http://localhost:${socket.localPort}/`;
  return `Only this machine may play. Open ${url} on it.\n只能在本机游玩。请在本机打开 ${url}\n`;
}
