import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { notify } from '#core/GameFacade';
import { getNowFormatDate } from '#core/time/dates';
import { device } from '#engine';
import { debugMode } from './debugMode';

declare module '#core/Notifications' {
  interface Notifications {
    /** Keeps a record for the next upload. */
    add_log: LogRecord;
  }
}

export interface LogRecord {
  tag: string;
  content: string;
}

/** Stack traces already recorded, by digest: an error repeated every frame costs one record. */
let tracesSeen = new Set<string>();
const MAX_TRACES = 10000;

/**
 * The client's logger. Prints to the console in debug mode; all levels except `Log` are also recorded for the server.
 */
export class GameLogger {
  /** Writes to the console outside debug mode too. */
  static FORCE_LOG = false;
  /** The host's own log, set when the channel is chosen. */
  static hostLog: { doLog(text: string, level: string): void } | null = null;

  static ableShowLog(): boolean {
    return debugMode.IS_DEBUG || GameLogger.FORCE_LOG;
  }

  static Log(text: string, record = false): void {
    if (!record && !GameLogger.ableShowLog()) return;
    const line = dated(text);
    if (GameLogger.ableShowLog()) console.log(line);
    if (record) notify('add_log', { tag: 'log', content: line });
  }

  static LogInfo(text: string, tag = 'info'): void {
    if (tag === 'login' && device.miniGame) GameLogger.hostLog?.doLog(text, 'info');
    const line = dated(text);
    if (GameLogger.ableShowLog()) console.log(line);
    notify('add_log', { tag, content: line });
  }

  static LogWarning(text: string): void {
    const line = dated(text);
    if (GameLogger.ableShowLog()) console.warn(line);
    notify('add_log', { tag: 'warn', content: line });
  }

  static LogError(text: string): void {
    const line = dated(text);
    if (GameLogger.ableShowLog()) console.error(line);
    notify('add_log', { tag: 'error', content: line });
  }

  static LogStackTrace(text: string): void {
    if (GameLogger.ableShowLog()) console.log(text);
    if (tracesSeen.size > MAX_TRACES) tracesSeen = new Set();
    const digest = bytesToHex(md5(utf8ToBytes(text)));
    if (tracesSeen.has(digest)) return;
    tracesSeen.add(digest);
    notify('add_log', { tag: 'stack_trace', content: text });
  }

  static LogRaw(message: unknown, ...rest: unknown[]): void {
    if (GameLogger.ableShowLog()) console.log(message, rest);
  }

  static LogJSON(value: unknown): void {
    if (GameLogger.ableShowLog()) console.log(JSON.stringify(value));
  }
}

/** Prefixes the text with a timestamp such as "[2021-03-05 9:7:30] ". */
function dated(text: string): string {
  return `[${getNowFormatDate()}] ${text}`;
}
