import { Mediator } from '@puremvc/puremvc-typescript-multicore-framework';
import { FeatureCommand, type Handles } from '#core/FeatureCommand';
import { GameFacade } from '#core/GameFacade';
import { device } from '#engine';
import type { LogRecord } from '#log/GameLogger';
import { shellBridge } from '#platform/sdkPlatform';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';

declare module '#core/Notifications' {
  interface Notifications {
    /** Uploads all buffered records to the server. */
    upload_client_log: void;
  }
}

const names = ['add_log', 'upload_client_log'] as const;

/** Records are written to storage once more than this many have accumulated. */
const SAVE_THRESHOLD = 100;
/** The maximum number of records kept while waiting for an upload; older ones are dropped. */
const MAX_RECORDS = 1000;

/** Buffers log records in memory and in storage until they are uploaded. */
export class LogCommand extends FeatureCommand implements Handles<(typeof names)[number]> {
  static readonly LOG_LOCAL_STROGE_KEY = '__game_local_log__';
  static override readonly commands = names;

  /** Uploads records; returns false while disconnected. Set by the network layer. */
  static send: (records: readonly LogRecord[]) => boolean = () => false;

  /** Records not yet stored or uploaded. */
  private static _local_log_data: LogRecord[] = [];
  /** Records added since the last save attempt, so that a failing storage isn't retried for every record. */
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
    LogCommand._local_log_data = saved ? [] : pending.slice(-MAX_RECORDS);
  }
}

/** Returns the stored records followed by the pending ones. */
function allRecords(pending: readonly LogRecord[]): LogRecord[] {
  const stored = LocalStorageMgr.getJSON(LogCommand.LOG_LOCAL_STROGE_KEY);
  return [...(Array.isArray(stored) ? stored : []), ...pending].slice(-MAX_RECORDS);
}

/**
 * Saves the log when the game is hidden. It is a mediator because the sound command already handles that notification.
 */
class SaveOnHide extends Mediator {
  override listNotificationInterests(): string[] {
    return ['PLATFORM_ON_HIDE'];
  }

  override handleNotification(): void {
    LogCommand.saveLogToLocalStroge();
  }
}
