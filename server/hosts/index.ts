import type { IncomingMessage } from 'node:http';
import { text } from '../check';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import { CREATE_ORDER, ORDER_PAID, OrderDesk } from '../market/orders/OrderDesk';
import { Refused } from '../refusals';
import { LoginCodes } from './LoginCodes';

declare module '#server/State' {
  interface PlayerState {
    /** Whether the player has subscribed to the messenger bot. */
    fb_push: boolean;
  }
}

/**
 * The account and payment services behind the stand-in hosts, and the requests that only channels send. Like the test
 * login, the services are open to anyone on this machine.
 */
export const hosts: Feature = {
  newPlayer: () => ({ fb_push: false }),

  routes: {
    '/host/login': (body, server) => ({
      code: LoginCodes.of(server).issue(text(fieldsOf(body, server).account)),
    }),

    /** Pays for the order `sn`. Without one it first creates the order, as the publisher's SDK does. */
    '/host/pay': (body, server) => {
      const { sn, user_id, goodsid, ext_info } = fieldsOf(body, server);
      const desk = OrderDesk.of(server);
      const create = () => {
        if (!server.state.player(text(user_id))) throw new Refused('no such player');
        const order = { goodsid, goodscount: 1, ext_info };
        return callOrderService(server, CREATE_ORDER, order, (raw) => desk.signFor(text(user_id), raw)).sn;
      };
      return callOrderService(server, ORDER_PAID, { sn: sn ?? create() }, (raw) =>
        desk.sign(ORDER_PAID, raw),
      );
    },
  },

  handlers: {
    'market/prepare_pay': ({ sn }, { player }) => {
      if (!player.pending_orders.some((order) => order.sn === sn)) throw new Refused('no such order');
      return {};
    },
    'market/pay_result': () => ({}),
    'user/enable_fb_push': (_, { player }) => {
      player.fb_push = true;
      return {};
    },
  },
};

function fieldsOf(body: unknown, { options }: GameServer): Record<string, unknown> {
  if (!options.testLogin) throw new Refused('there are no stand-in hosts here');
  return { ...(body as object) };
}

function callOrderService(server: GameServer, path: string, body: object, sign: (raw: string) => string) {
  const raw = JSON.stringify(body);
  const request = { headers: { 'x-client-sign': sign(raw) } } as unknown as IncomingMessage;
  const response = server.routes.get(`/sdk${path}`)!(body, server, request, raw) as {
    code: number;
    sn?: string;
  };
  if (response.code !== 200) throw new Refused('the order is refused');
  return response;
}
