/*
 * Listens for the host's file errors and, when copying into the cache fails too often, asks the
 * player whether to empty it. An error passes from onWxError to copyFailed, which counts within a
 * time window and schedules offerToClean for the next frame. If the player confirms, clean runs
 * and ends at the login scene.
 */
import { notify } from '#core/GameFacade';
import { toLogin } from '#core/scene/toLogin';
import { clock, Handler, stage } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk, sdkPlatform } from '#platform/sdkPlatform';
import { parseJSON } from '#util/json';

/** A downloaded file could not be copied into the cache. */
const COPY_FAILED = 16;
const WINDOW_MS = 30_000;
/** How many failures are tolerated within the window. */
const TOLERATED_FAILURES = 5;
const OFFER_PAUSE_MS = 10_000;
const MAX_DETAILS_LENGTH = 2048;

/** Watches the file cache of mini-game hosts, and offers to empty it when it keeps failing. */
export const fileCacheErrors = {
  count: 0,
  windowStart: Number.NEGATIVE_INFINITY,
  lastOffer: Number.NEGATIVE_INFINITY,

  start(): void {
    stage.on('wxerror', this, this.onWxError);
  },

  onWxError(details: string): void {
    // Long details with embedded base64 data are dropped before parsing, so they are neither
    // counted nor logged.
    if (details.length > MAX_DETAILS_LENGTH && details.includes(';base64,')) return;
    if (parseJSON<{ errCode?: unknown }>(details)?.errCode === COPY_FAILED) this.copyFailed();
    GameLogger.LogError(`[wxerror]${details}`);
  },

  copyFailed(): void {
    const { now } = clock;
    // The failure that opens a window is not counted: the first offer takes seven failures, one to
    // open and six to bring the count to 6. An offer restarts the window at once, so six more
    // suffice after it.
    if (now - this.windowStart >= WINDOW_MS) {
      this.count = 0;
      this.windowStart = now;
    } else if (++this.count > TOLERATED_FAILURES) {
      this.count = 0;
      this.windowStart = now;
      clock.frameOnce(1, this, this.offerToClean);
    }
  },

  offerToClean(): void {
    // The count has already been reset, so an offer within the pause is dropped, not postponed.
    if (clock.now - this.lastOffer < OFFER_PAUSE_MS) return;
    this.lastOffer = clock.now;
    notify('SHOW_MSG', {
      text: '正在进行清除无效缓存资源,请耐心等待',
      key: '_wxerror_cache_error',
      onConfirm: Handler.once(null, clean),
    });
  },
};

function clean(): void {
  const channel = sdkPlatform();
  // This channel only has automatic caching switched off and goes to the login at once; the others
  // go there when the deletion reports its end.
  if (cur_sdk() === SDK_TYPE.SDK_QQMINI) {
    GameLogger.LogWarning('trigger cache unkonw error');
    channel?.switchAutoCacheFile(false);
    return toLogin();
  }
  notify('START_TIP_LOADING', 'start clean all local user data');
  GameLogger.LogWarning('trigger cache unkonw error, cleanAllLocalUserData');
  channel?.clearAllLocalUserData(() => {
    GameLogger.LogWarning('clear finished, cleanAllLocalUserData');
    notify('STOP_TIP_LOADING');
    toLogin();
  });
}
