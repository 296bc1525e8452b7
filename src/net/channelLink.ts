import { Handler } from '#engine';
import type { ServerLink } from '#platform/serverLink';
import { GameConnection } from './GameConnection';
import type { ReplyHandler } from './Request';
import type { ReplyArgs } from './Requests';
import { AUTH_OPTIONS } from './sendAuth';
import { queryPlatformSwitch } from './serviceRequests';

/** Implements `ServerLink` for the channel, which is in a lower layer and can't import the connection. */
export const channelLink: ServerLink = {
  get connectIP() {
    return GameConnection.getInstance().connectIP;
  },
  get clientVer() {
    return GameConnection.getInstance().clientVer;
  },
  get clientIP() {
    return GameConnection.MY_LOACL_IP;
  },

  stop: () => GameConnection.getInstance().disconnect(GameConnection.DISCONNECT_TYPE.STOP),

  signIn(name, sessionCode, record) {
    const connection = GameConnection.getInstance();
    const [main, sub] = name.split('/') as [string, string];
    connection.sessionCode = sessionCode;
    const handler = Handler.once(connection, connection.onAuth) as ReplyHandler;
    connection.sendRequest(main, sub, record, handler, '', AUTH_OPTIONS);
  },

  queryPlatformSwitch,

  ask(name, args, callback) {
    // The channel's orders and requests outlast the player, and may begin before the first one has signed in.
    const [main, sub] = name.split('/') as [string, string];
    const handler = Handler.once(null, (...[ok, details]: ReplyArgs<typeof name>) =>
      ok ? callback?.(details) : callback?.(null, details),
    );
    GameConnection.getInstance().sendRequest(main, sub, args, handler);
  },
};
