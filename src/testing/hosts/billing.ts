import type { IncomingMessage } from 'node:http';
import type { HeadlessFile } from '#engine/host/headless';
import type { GameServer } from '#server/GameServer';
import { CREATE_ORDER, ORDER_PAID, OrderDesk } from '#server/market/orders/OrderDesk';
import { Refused } from '#server/refusals';

/** Answers what the client sends to the server over HTTP, for `useHost(headlessFiles(...))`. */
export function httpOf(serverNow: () => GameServer | null): (url: string) => HeadlessFile {
  return (url) =>
    ({ body = '', headers = {} }) => {
      const server = serverNow();
      const text = String(body);
      return server ? post(server, url, text, headers) : { status: 0, data: null, error: 'no server' };
    };
}

function post(server: GameServer, url: string, text: string, given: Record<string, string>): HeadlessFile {
  const route = server.routes.get(url);
  if (!route) return 404;
  const headers = Object.fromEntries(Object.entries(given).map(([name, v]) => [name.toLowerCase(), v]));
  try {
    return JSON.stringify(route(JSON.parse(text), server, { headers } as unknown as IncomingMessage, text));
  } catch (error) {
    if (error instanceof Refused) return { status: 403, data: error.reason };
    throw error;
  }
}

/** The host's payment tells the order service that an order is paid, as hosts do: perhaps more than once. */
export function reportPaid(server: GameServer, sn: string): HeadlessFile {
  const text = JSON.stringify({ sn });
  const signature = OrderDesk.of(server).sign(ORDER_PAID, text);
  return post(server, `/sdk${ORDER_PAID}`, text, { 'x-client-sign': signature });
}

/** The store of an app takes the money itself: it has the order created for its player, and tells that it is paid. */
export function sellInStore(
  server: GameServer,
  { userId, goodsid, ext_info }: { userId: string; goodsid: string; ext_info?: string },
): string {
  const text = JSON.stringify({ goodsid, goodscount: 1, ...(ext_info && { ext_info }) });
  const signature = OrderDesk.of(server).signFor(userId, text);
  const answer = post(server, `/sdk${CREATE_ORDER}`, text, { 'x-client-sign': signature });
  const { sn } = JSON.parse(answer as string) as { sn: string };
  reportPaid(server, sn);
  return sn;
}
