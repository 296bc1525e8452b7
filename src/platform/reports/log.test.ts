/*
 * Runs records through the client log: in from GameLogger or the add_log notification, then out
 * through a stubbed send or into memory-backed storage. The helpers drive LogCommand by
 * notification and read back either the stored JSON or the last uploaded batch. Unsent records
 * stay in the log, so the cleanup after each test uploads what is left before the next one starts.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FeatureCommand } from '#core/FeatureCommand';
import { notify } from '#core/GameFacade';
import { clock, device, useHost } from '#engine';
import { memoryStore } from '#engine/host/plain';
import { GameLogger, type LogRecord } from '#log/GameLogger';
import { setSdkPlatform } from '#platform/sdkPlatform';
import { TestChannel } from '#testing/testChannel';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { LogCommand } from './LogCommand';

const { wallTime } = clock;
let uploads: LogRecord[][];
let online: boolean;

const stored = () => LocalStorageMgr.getJSON<LogRecord[]>(LogCommand.LOG_LOCAL_STROGE_KEY);
const contents = (records: LogRecord[] | null | undefined) => records?.map(({ content }) => content);
const log = (...texts: (string | number)[]) => {
  for (const text of texts) notify('add_log', { tag: 'info', content: String(text) });
};
/**
 * Returns the newest batch in `uploads`, which is undefined if no send has succeeded yet in this
 * test.
 */
const upload = () => {
  notify('upload_client_log');
  return uploads.at(-1);
};

beforeEach(() => {
  useHost({ storage: memoryStore() });
  LogCommand.register();
  uploads = [];
  online = true;
  LogCommand.send = (records) => {
    // The batch is copied, so later changes to the caller's array can't alter what the test
    // compares.
    if (online) uploads.push([...records]);
    return online;
  };
});
afterEach(() => {
  // A test may end offline or with records pending. Going online first lets the upload drain them.
  online = true;
  upload();
  clock.wallTime = wallTime;
});

test('records each level with a timestamp, and a repeated stack trace only once', () => {
  clock.wallTime = () => new Date(2021, 2, 5, 9, 7, 30).getTime();
  // Without the second argument, a plain Log call leaves no record, so this text is missing from
  // the expected upload.
  GameLogger.Log('nobody keeps this');
  GameLogger.Log('a', true);
  GameLogger.LogInfo('b', 'share');
  GameLogger.LogWarning('c');
  GameLogger.LogError('d');
  GameLogger.LogStackTrace('at e');
  GameLogger.LogStackTrace('at e');
  expect(upload()?.map(({ tag, content }) => `${tag} ${content}`)).toEqual([
    'log [2021-03-05 9:7:30] a',
    'share [2021-03-05 9:7:30] b',
    'warn [2021-03-05 9:7:30] c',
    'error [2021-03-05 9:7:30] d',
    'stack_trace at e',
  ]);
});

test("writes the login to a mini-game host's own log", () => {
  const lines: string[] = [];
  setSdkPlatform(
    Object.assign(new TestChannel(), {
      doLog: (text: string, level: string) => lines.push(`${level} ${text}`),
    }),
  );
  GameLogger.LogInfo('on a desktop', 'login');
  device.miniGame = true;
  GameLogger.LogInfo('connected', 'login');
  GameLogger.LogInfo('shared', 'share');
  // `device` is shared by the tests, so the flag has to be cleared again.
  device.miniGame = false;
  setSdkPlatform(null);
  expect(lines).toEqual(['info connected']);
});

test('saves to storage at the 101st record, and uploads each record once, in order', () => {
  const numbers = Array.from({ length: 101 }, (_, index) => String(index));
  // These are the records 0 to 99, exactly 100, which is still one short of a save.
  log(...numbers.slice(0, 100));
  expect(stored()).toBeNull();
  log('100');
  expect(contents(stored())).toEqual(numbers);
  log('last');
  // A refused send must keep the records: the next successful upload holds all 102, from '0' to
  // 'last'.
  online = false;
  expect(upload()).toBeUndefined();
  online = true;
  expect(contents(upload())).toEqual([...numbers, 'last']);
  // Nothing is pending now, so this adds no second batch.
  upload();
  expect([uploads.length, stored()]).toEqual([1, null]);
});

test('keeps the newest 1000 records in memory when storage fails', () => {
  const setItem = vi.fn(() => {
    throw new Error('full');
  });
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const restore = useHost({ storage: { ...memoryStore(), setItem } });
  // Of the records 0 to 1249, the newest 1000 are 250 to 1249.
  log(...Array.from({ length: 1250 }, (_, index) => index));
  restore();
  warn.mockRestore();
  const kept = contents(upload())!;
  expect([kept.length, kept.at(-1)]).toEqual([1000, '1249']);
  // Storage that keeps failing must not be tried again for each new record.
  expect(setItem.mock.calls.length).toBeLessThan(50);
});

test('saves the log when the game is hidden, whichever command handles that notification', () => {
  let muted = 0;
  class Mute extends FeatureCommand {
    static override readonly commands = ['PLATFORM_ON_HIDE'] as const;
    _do_platform_on_hide(): void {
      muted++;
    }
  }
  Mute.register();
  log('before');
  notify('PLATFORM_ON_HIDE');
  Mute.remove();
  expect([muted, contents(stored())]).toEqual([1, ['before']]);
});
