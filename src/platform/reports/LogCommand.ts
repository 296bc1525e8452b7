import { Mediator } from '@puremvc/puremvc-typescript-multicore-framework';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { GameFacade } from '#core/GameFacade';
import { device } from '#engine';
import type { LogRecord } from '#log/GameLogger';
import { shellBridge } from '#platform/sdkPlatform';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

declare module '#core/Notifications' {
  interface Notifications {
    /** Hands all records that were kept to the server. */
    upload_client_log: void;
  }
}

const names = ['add_log', 'upload_client_log'] as const;

/** After more records than this they go to the storage. */
const SAVE_THRESHOLD = 100;
/** What is kept for an upload that doesn't come: the newest records. */
const MOST_KEPT = 1000;

/** Keeps the log's records, in memory and on the device, until the server has them. */
export class LogCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static readonly LOG_LOCAL_STROGE_KEY = '__game_local_log__';
  static override readonly commands = names;

  /** Hands records to the server; false when there is no line to send them on. The connection takes this place. */
  static send: (records: readonly LogRecord[]) => boolean = () => false;

  /** What is neither stored nor uploaded. */
  private static _local_log_data: LogRecord[] = [];
  /** The records since the storage was last asked: one that refuses is not asked for each. */
  private static fresh = 0;

  static override register(): void {
    super.register();
    GameFacade.getInstance().registerMediator(new SaveOnHide('LogSaveOnHide'));
  }

  static override remove(): void {
    super.remove();
    GameFacade.getInstance().removeMediator('LogSaveOnHide');
  }

  _do_add_log({ tag, content }: LogRecord): void {
    LogCommand._local_log_data.push({ tag, content });
    if (++LogCommand.fresh > SAVE_THRESHOLD) LogCommand.saveLogToLocalStroge();
  }

  _do_upload_client_log(): void {
    const records = allRecords(LogCommand._local_log_data);
    if (records.length === 0 || !LogCommand.send(records)) return;
    LogCommand._local_log_data = [];
    LogCommand.fresh = 0;
    LocalStorageMgr.setItem(LogCommand.LOG_LOCAL_STROGE_KEY, '');
    if (device.native && device.android) {
      shellBridge()?.sendGameLoggerToApp(JSON.stringify(records));
    }
  }

  /** Records that can't be stored stay in memory. */
  static saveLogToLocalStroge(): void {
    const pending = LogCommand._local_log_data;
    LogCommand.fresh = 0;
    if (pending.length === 0) return;
    const saved = LocalStorageMgr.setJSON(LogCommand.LOG_LOCAL_STROGE_KEY, allRecords(pending));
    LogCommand._local_log_data = saved ? [] : pending.slice(-MOST_KEPT);
  }
}

/** The stored records, the given ones behind them. */
function allRecords(pending: readonly LogRecord[]): LogRecord[] {
  const stored = LocalStorageMgr.getJSON(LogCommand.LOG_LOCAL_STROGE_KEY);
  return [...(Array.isArray(stored) ? stored : []), ...pending].slice(-MOST_KEPT);
}

/** A notification has one command, and the sound has this one's: the log listens beside it. */
class SaveOnHide extends Mediator {
  override listNotificationInterests(): string[] {
    return ['PLATFORM_ON_HIDE'];
  }

  override handleNotification(): void {
    LogCommand.saveLogToLocalStroge();
  }
}
