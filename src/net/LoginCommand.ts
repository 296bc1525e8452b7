import { FeatureCommand } from '#core/FeatureCommand';
import { clock } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { lose } from './answers';
import { GameConnection, type LoginInfo } from './GameConnection';
import { loginChannel } from './LoginChannel';
import { PushStreams } from './PushStreams';
import type { PendingRecord } from './Request';

declare module '#core/Notifications' {
  interface Notifications {
    /** Connects and signs in. */
    LOGIN: LoginInfo;
    REGISTER_STREAM: void;
    STOP_STREAM: void;
    /** Resends the requests queued for the next login. */
    RECONNECT_TRY_TO_RESEND: void;
    /** Resends the requests that timed out. */
    TRY_TO_RESEND: void;
    // Sent by the login to request the initial data and the data needed to enter the game.
    FIRST_GET_USER_INFO: void;
    USER_BUFFDATA_INFO: void;
    GET_USER_BUFF_DATA: void;
    GET_POPOUT_MARKET_INFO: void;
    QUERY_REFUSE_AD_CNT: void;
    // Responses that the login listens for.
    LOGIN_GET_USER_INFO_RET: void;
    NEED_COMPACT_CONFIRM: void;
    DONE_COMPACT_CONFIRM: void;
    SHOW_AGE_TIPS: void;
  }
}

/** Resends after a reconnect are spread over this many milliseconds. */
const RESEND_SPREAD = 1000;

/** Starts connections, registers the push streams and sends requests again after a reconnect. */
export class LoginCommand extends FeatureCommand {
  static override readonly commands = [
    'LOGIN',
    'REGISTER_STREAM',
    'STOP_STREAM',
    'RECONNECT_TRY_TO_RESEND',
    'TRY_TO_RESEND',
    'PRE_CONF_FINISHED',
  ] as const;

  /** Whether the tables have been loaded at least once in this run. */
  static isConfPreFinishedOnce = false;

  _do_login(info: LoginInfo): void {
    const connection = GameConnection.getInstance();
    // The login registers its own streams, so those of an earlier login must not be resent.
    connection.stopStream();
    connection.checkIPAndVersion(info);
    connection.startConnect();
  }

  _do_register_stream(): void {
    PushStreams.register();
  }

  _do_stop_stream(): void {
    GameConnection.getInstance().stopStream();
  }

  _do_reconnect_try_to_resend(): void {
    for (const record of GameConnection.getInstance().takeWaiting()) {
      const again = () => resend('reconnectTryToResend', record);
      // Streams go out at once: `stopStream` couldn't reach one that waits on a timer.
      if (record.isStream) again();
      else clock.once(Math.random() * RESEND_SPREAD, GameConnection.getInstance(), again);
    }
  }

  _do_try_to_resend(): void {
    LoginCommand.checkConnectReSend();
  }

  _do_pre_conf_finished(): void {
    LoginCommand.isConfPreFinishedOnce = true;
    loginChannel().setSpecialEntryFromConf();
  }

  /** Requests with their own timeout handler are passed to it instead of being resent. */
  static checkConnectReSend(): void {
    const connection = GameConnection.getInstance();
    if (!connection.authFinished) return;
    for (const record of connection.takeTimedOut()) {
      const { timeoutHandler } = record.userdata ?? {};
      if (!timeoutHandler) {
        resend('checkConnectReSend', record);
        continue;
      }
      timeoutHandler.run(record.main, record.sub, record.data);
      lose(record, 'timeout');
    }
  }
}

function resend(why: string, record: PendingRecord): void {
  GameLogger.LogWarning(`${why} ${record.main} ${record.sub}`);
  GameConnection.getInstance().resend(record, null);
}
