/*
 * Checks the host layer in Node.js by swapping parts of the shared `host` with `useHost`, such as
 * storage, requests and screen size. Time comes from the engine's `clock`, which the request test
 * advances by hand, so timeouts of seconds pass at once. The replacements live in state that the
 * tests share, so the function that `useHost` returns has to run to put back what was there.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { startApp } from '../App';
import { toStage } from '../app/screen';
import { clock } from '../kernel/Clock';
import { stage } from '../Stage';
import { browserHost } from './browser/browserHost';
import { deviceOf } from './device';
import { type HttpRequest, host, useHost } from './Host';
import { headlessFiles } from './headless';
import { type HttpResult, httpGet, httpPost } from './http';
import { memoryStore } from './plain';
import { storage } from './storage';

const owner = {};
/**
 * Holds the restore function of the latest `useHost` call that a test left open, so that
 * `afterEach` runs it even when an expectation fails halfway.
 */
let undo = () => {};
afterEach(() => undo());

it('stores records and reports failures', () => {
  expect(storage.getJSON('a')).toBe(null);
  expect([storage.setJSON('a', { b: 1 }), storage.getJSON('a')]).toEqual([true, { b: 1 }]);
  storage.set('a', '{broken');
  expect([storage.getJSON('a'), storage.get('a')]).toEqual([null, '{broken']);
  storage.clear();
  expect(storage.get('a')).toBe(null);

  vi.spyOn(console, 'warn').mockReturnValue();
  const fails = () => {
    throw new Error('full');
  };
  undo = useHost({ storage: { ...memoryStore(), getItem: fails, setItem: fails } });
  expect([storage.set('a', 'b'), storage.get('a')]).toEqual([false, null]);
  // Without a store, writing throws inside `attempt` and gives false, while reading stops at the
  // optional chaining and gives null.
  undo = useHost({ storage: undefined });
  expect([storage.set('a', 'b'), storage.get('a')]).toEqual([false, null]);
  vi.restoreAllMocks();
});

it('completes every request once: with a response, an error or a timeout', () => {
  const requests: HttpRequest[] = [];
  const results: HttpResult[] = [];
  const record = (result: HttpResult) => results.push(result);
  undo = useHost(
    headlessFiles({
      'https://a.example/ok': (request) => {
        requests.push(request);
        return 'fine';
      },
      'https://a.example/down': { status: 0, data: null, error: 'no line' },
    }),
  );
  httpPost('https://a.example/ok', { fps: 60 }, owner, record);
  httpGet('https://a.example/none', owner, record);
  httpGet('https://a.example/down', owner, record);
  httpGet('https://a.example/ok', { destroyed: true }, record);
  // Goes past the default timeout of 10,000 ms to show that an answered request gets no second
  // result. The owner marked `destroyed` gets none at all, which leaves three results for four
  // requests.
  clock.advance(20_000);
  expect(results).toMatchObject([
    { ok: true, status: 200, data: 'fine' },
    { ok: false, status: 404 },
    { ok: false, status: 0, error: 'no line' },
  ]);
  expect(requests[0]).toMatchObject({
    method: 'POST',
    body: '{"fps":60}',
    headers: { 'Content-Type': 'application/json' },
  });

  let cancelled = 0;
  // This `send` never answers, so only the timeout can end the request; the function it returns
  // counts the cancellations.
  undo = useHost({ send: () => () => cancelled++ });
  httpGet('https://a.example/slow', owner, record, { timeout: 3000 });
  // 2900 ms stays just short of the limit of 3000, and the 200 that follow pass it.
  clock.advance(2900);
  expect(results).toHaveLength(3);
  clock.advance(200);
  expect([results[3]!.error, cancelled]).toEqual(['No response within 3000 ms.', 1]);
});

it('lets a channel override single operations, and restores them', () => {
  const before = { ...host };
  const back = useHost({ readClipboard: (done) => done('text'), measureText: () => 7 });
  expect(host.measureText!('a', '')).toBe(7);
  back();
  expect(host).toEqual(before);
});

it('falls back to silent audio in a browser without Web Audio', () => {
  expect(browserHost().audio).toBe(undefined); // Node.js has none either
});

// The second and third rows share a user agent: with 5 touch points it counts as an iPad, with 0
// as a Mac.
it.each([
  [
    'Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) Mobile/15E148',
    5,
    { ios: true, mobile: true, pc: false },
  ],
  [
    'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) Safari/605.1.15',
    5,
    { ios: true, mobile: true, pc: false },
  ],
  [
    'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) Safari/605.1.15',
    0,
    { ios: false, mobile: false, pc: true },
  ],
  [
    'Mozilla/5.0 (Linux; Android 13; Pixel 7) Mobile Safari/537.36',
    5,
    { android: true, mobile: true, pc: false },
  ],
])('detects the device of %s', (userAgent, touchPoints, expected) => {
  expect(deviceOf(userAgent, touchPoints)).toMatchObject(expected);
});

it('fits the stage to the screen, with or without scaling, and follows its changes', async () => {
  // `screenSize` reads this variable when called, so a new size counts from the next `changed()`
  // or `startApp`.
  let size = { width: 390, height: 844, pixelRatio: 3 };
  let changed = () => {};
  undo = useHost({
    screenSize: () => size,
    onResize: (listener) => {
      changed = listener;
    },
  });
  await startApp({ mode: 'full' });
  expect([stage.width, stage.height, toStage(10, 20)]).toEqual([390, 844, { x: 10, y: 20 }]);
  size = { width: 844, height: 390, pixelRatio: 3 };
  changed();
  expect(stage.width).toBe(844);
  size = { width: 1000, height: 640, pixelRatio: 1 };
  await startApp({ mode: 'fit' });
  // A stage of 720 by 1280 fits into 1000 by 640 at a scale of 0.5. It is then 360 wide with
  // margins of 320, so x 320 maps to 0 and x 680 to 360 / 0.5 = 720.
  expect([stage.width, stage.height, toStage(320, 0), toStage(680, 640)]).toEqual([
    720,
    1280,
    { x: 0, y: 0 },
    { x: 720, y: 1280 },
  ]);
  await startApp({ mode: 'portrait' });
  expect([stage.width, stage.height, toStage(500, 320)]).toEqual([720, 1280, { x: 360, y: 640 }]);
  size = { width: 768, height: 1024, pixelRatio: 2 };
  changed();
  expect(stage.width).toBe(768);
});
