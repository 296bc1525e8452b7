import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { isServerTimeKnown, Now } from '#core/serverTime';
import { getTimeStampDay } from '#core/time/dates';
import { serverDay } from '#core/time/rules';
import { clock } from '#engine';

declare module '#core/Notifications' {
  interface Notifications {
    /** A new day has begun, on the server or on the device's calendar. The two differ outside UTC+8. */
    GLOBAL_EVENT_CROSS_DAY: void;
    /** A moment later, when the server's day has certainly begun: reload what each day limits or renews. */
    NEW_DAY: void;
  }
}

const CHECK_MS = 1000;
const NEW_DAY_MS = 5000;

/** Detects a new server day, and configuration tables that the server has reloaded. */
export class ServerClockCommand extends FeatureCommand implements Handles<'SERVER_CONF_LOADED'> {
  static override readonly commands = ['SERVER_CONF_LOADED'] as const;
  private static lastLoadConfTime = 0;
  /** The device's and the server's day at the last check; empty before the server's time is known. */
  private static lastDayRecord = '';

  static override register(): void {
    super.register();
    clock.loop(CHECK_MS, ServerClockCommand, ServerClockCommand.checkCrossDay);
  }

  /** Fetches the tables if the server has reloaded them since its last report. */
  _do_server_conf_loaded(loadtime = 0): void {
    const last = ServerClockCommand.lastLoadConfTime;
    if (loadtime <= last) return;
    ServerClockCommand.lastLoadConfTime = loadtime;
    if (last !== 0) notify('PRE_GAME_CONF');
  }

  private static checkCrossDay(): void {
    if (!isServerTimeKnown()) return;
    const last = ServerClockCommand.lastDayRecord;
    const day = `${getTimeStampDay(Now())}/${serverDay(Now())}`;
    ServerClockCommand.lastDayRecord = day;
    if (!last || last === day) return;
    notify('GLOBAL_EVENT_CROSS_DAY');
    clock.once(NEW_DAY_MS, ServerClockCommand, notify, 'NEW_DAY');
  }
}
