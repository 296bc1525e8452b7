/*
 * Loading this module puts an object in `gameLine.now`, through which the lower platform layer
 * signs in, sends requests and reads connection details. It also registers the handler that passes
 * successful purchase pushes to `takeDelivery`. The getters and `signIn` look the connection up at
 * each use, so they follow a replaced instance.
 */
import { Handler } from '#engine';
import { type GameLine, gameLine } from '#platform/gameLine';
import { takeDelivery } from '#platform/pay/takeDelivery';
import { GameConnection } from './GameConnection';
import { GameMessageMgr } from './GameMessageMgr';
import { onPush } from './pushes';
import type { ReplyHandler } from './Request';
import { AUTH_OPTIONS } from './sendAuth';
import { queryPlatformSwitch } from './serviceRequests';

/** The connection as the channel uses it, which lies below. */
const line: GameLine = {
  get connectIP() {
    return GameConnection.getInstance().connectIP;
  },
  get clientVer() {
    return GameConnection.getInstance().clientVer;
  },

  signIn(name, sessionCode, record) {
    const connection = GameConnection.getInstance();
    const [main, sub] = name.split('/') as [string, string];
    connection.sessionCode = sessionCode;
    const handler = Handler.once(connection, connection.onAuth) as ReplyHandler;
    connection.sendRequest(main, sub, record, handler, '', AUTH_OPTIONS);
  },

  queryPlatformSwitch,

  // A refusal calls `answered` with null and the refusal as second argument; a reply comes as the
  // only argument.
  ask(name, args, answered) {
    GameMessageMgr.ask(line, name, args, (reply) => answered?.(reply), {
      onRefused: (refusal) => answered?.(null, refusal),
    });
  },
};

gameLine.now = line;
onPush('market/cash_buy_item', (ok, delivery) => ok && takeDelivery(delivery));
