import { notify } from '#core/GameFacade';
import { setLocalServerTimeDiff } from '#core/serverTime';
import { clock, Handler } from '#engine';
import { CMD } from './CMD';
import type { GameConnection } from './GameConnection';
import type { ReplyArgs } from './Requests';

declare module '#core/Notifications' {
  interface Notifications {
    /** When the server last loaded its configuration, in seconds; with every keep-alive reply. */
    SERVER_CONF_LOADED: number | undefined;
  }
}

const INTERVAL = 15_000;

/** Requests the server time periodically, which also checks that the connection is alive. */
export function startKeepAlive(connection: GameConnection): void {
  clock.loop(INTERVAL, connection, keepAlive);
}

function keepAlive(this: GameConnection): void {
  if (this.authFinished) sendKeepAlive(this);
}

/** Without a response, the client reconnects. A control packet can cause a resend, which restarts the round trip. */
export function sendKeepAlive(connection: GameConnection): void {
  let sendTime = 0;
  const onSend = () => {
    sendTime = clock.wallTime();
  };
  const handler = Handler.once(null, (...reply: ReplyArgs<'session/keep_alive'>) =>
    onKeepAlive(sendTime, ...reply),
  );
  const options = { needReSend: false, checkReConnect: true, onSend };
  connection.sendRequest(CMD.MAIN.session, CMD.SUB.keep_alive, {}, handler, '', options);
}

/** Sets the server clock to the reply's time plus half the round trip, which counts as 0 without a send time. */
function onKeepAlive(sendTime: number, ...[ok, details]: ReplyArgs<'session/keep_alive'>): void {
  if (!ok || !Number.isFinite(details.time)) return;
  const now = clock.wallTime();
  const delay = (now - (sendTime || now)) * 0.0005;
  notify('SERVER_CONF_LOADED', details.last_load_time);
  setLocalServerTimeDiff(details.time + delay - now / 1000);
}
