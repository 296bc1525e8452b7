import type { IncomingMessage } from 'node:http';
import type { HeadlessFile } from '#engine/host/headless';
import type { GameServer } from '#server/GameServer';
import { CREATE_ORDER, ORDER_PAID, OrderDesk } from '#server/market/orders/OrderDesk';
import { Refused } from '#server/refusals';

/** Passes the client's HTTP requests to the server, for `useHost(headlessFiles(...))`. */
export function httpOf(serverNow: () => GameServer | null): (url: string) => HeadlessFile {
  return (url) =>
    ({ body = '', headers = {} }) => {
      const server = serverNow();
      const text = String(body);
      return server ? post(server, url, text, headers) : { status: 0, data: null, error: 'no server' };
    };
}

/** Sends a request to one of the server’s routes. */
export function post(
  server: GameServer,
  url: string,
  text: string,
  given: Record<string, string>,
): HeadlessFile {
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

/** Reports a paid order to the order service, as a host's payment system does. Hosts may report it more than once. */
export function reportPaid(server: GameServer, sn: string): HeadlessFile {
  const text = JSON.stringify({ sn });
  const signature = OrderDesk.of(server).sign(ORDER_PAID, text);
  return post(server, `/sdk${ORDER_PAID}`, text, { 'x-client-sign': signature });
}

/** Simulates an app store that takes the payment itself: creates the player's order and reports it as paid. */
export function sellInStore(
  server: GameServer,
  { userId, goodsid, ext_info }: { userId: string; goodsid: string; ext_info?: string },
): string {
  const text = JSON.stringify({ goodsid, goodscount: 1, ...(ext_info && { ext_info }) });
  const signature = OrderDesk.of(server).signFor(userId, text);
  const response = post(server, `/sdk${CREATE_ORDER}`, text, { 'x-client-sign': signature });
  const { sn } = JSON.parse(response as string) as { sn: string };
  reportPaid(server, sn);
  return sn;
}
