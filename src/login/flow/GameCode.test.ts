/*
 * Follows one code download through a rejection, a stall and a late success, counting retry
 * prompts and callbacks. `source` is swapped between the phases, and the download state is static,
 * so instances share it.
 */
import { expect, it, vi } from 'vitest';
import type { MessageQuestion } from '#core/Notifications';
import { clock, release } from '#engine';
import { GameLogger } from '#log/GameLogger';
import type { Feature } from '#scene/Feature';
import { recordNotifications } from '#testing/notifications';
import { GameCode } from './GameCode';

/**
 * The promise callbacks must run first, because they queue `downloadEnded` with `callLater`; the
 * tick then runs it.
 */
async function nextFrame(): Promise<void> {
  await new Promise((resolve) => setImmediate(resolve));
  clock.tick(16);
}

it('reports a failed or stalled download, and goes on once when a retry succeeds', async () => {
  vi.spyOn(GameLogger, 'LogError').mockReturnValue();
  const messages = recordNotifications('SHOW_MSG');
  const [ready, readyOfLeftScene, registerHooks] = [vi.fn(), vi.fn(), vi.fn()];
  GameCode.source = () => Promise.reject(new Error('offline'));
  const gameCode = new GameCode({}, ready);
  gameCode.require();
  await nextFrame();
  expect(messages).toHaveLength(1);

  let finishDownload!: (features: Feature[]) => void;
  GameCode.source = () => new Promise((resolve) => (finishDownload = resolve));
  // The failed install has reset the shared download to null, so confirming calls the new
  // `source`.
  (messages[0]![1] as MessageQuestion).onConfirm!.run();
  clock.advance(60_000, 1000);
  expect([messages.length, ready.mock.calls.length]).toEqual([2, 0]);

  // The download ends while the game is in the background. A reconnect asks again, and a login scene may be left meanwhile.
  gameCode.require();
  const leftScene = {};
  new GameCode(leftScene, readyOfLeftScene).require();
  release(leftScene);
  finishDownload([{ registerHooks }]);
  await new Promise((resolve) => setImmediate(resolve));
  // One long frame passes the 60-second limit while `downloadEnded` is still queued, yet no third
  // prompt may appear.
  clock.tick(100_000);
  clock.advance(60_000, 1000);
  expect([registerHooks, ready, readyOfLeftScene].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 0]);
  expect(messages).toHaveLength(2);
});
