/*
 * Gets the page layouts from the layout file into the engine. A download that arrives as text goes
 * through the unpacker over several frames, while parsed JSON goes straight to `install`. A
 * missing file, a failed unpacking or unusable content ends in `fail`, which picks the next
 * reaction from `WAYS` and in time leads back to `startLoadUILayout`. Success reports the loading
 * time and calls `installed`.
 */
import { ConfProxy } from '#config/ConfProxy';
import { splitHouseSubTasks } from '#config/subTasks';
import { notify } from '#core/GameFacade';
import { clock, device, Handler, loadOne, urls, useLayouts } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { loginChannel } from '#net/LoginChannel';
import { sendTestLog } from '#net/serviceRequests';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import { SDK_TYPE } from '#platform/SDK_TYPE';
import { cur_sdk } from '#platform/sdkPlatform';
import { ResManager } from '#res/ResManager';
import { LayoutUnpacker } from './LayoutUnpacker';
import { parseLayouts } from './parseLayouts';
import { Step } from './Step';
import { showRetryPrompt } from './showRetryPrompt';

const CLEANING = '正在进行清除无效缓存资源,请耐心等待';

/** How successive failures are handled: retry, prompt the player, retry, then offer to clear the cache. */
type Way = 'again' | 'ask' | 'clean';
/**
 * The list repeats: the first failure retries at once, the second prompts, the third retries, the
 * fourth offers cleaning, and the fifth (index 4 % 4 = 0) retries at once again.
 */
const WAYS: readonly Way[] = ['again', 'ask', 'again', 'clean'];

/** Downloads, unpacks and installs the file with all page layouts, retrying until it succeeds. */
export class LayoutFile extends Step {
  /**
   * Not reset on a new attempt, as it selects the next entry of `WAYS`.
   */
  private failures = 0;
  /** Whether a file is already being unpacked, in which case further downloads are ignored. */
  private getLoadedMapData = false;
  private readonly unpacker = new LayoutUnpacker(this, (text) => this.install(text));

  constructor(
    owner: object,
    private readonly installed: () => void,
  ) {
    super(owner);
  }

  startLoadUILayout(): void {
    GameLogger.LogInfo('LoginScene start load uilayout', 'login');
    // Set anew for each attempt, so `report` doesn't include the time of earlier failures or of
    // waiting for the player.
    TelvoMgr.getInstance().begin_loading_time = clock.wallTime();
    if (device.miniGame && cur_sdk() !== SDK_TYPE.SDK_FACEBOOK) return this.download();
    this.load(ResManager.getUILayoutFile());
  }

  /** Mini-game hosts download the file to the device first. */
  private download(): void {
    const file = ResManager.UI_LAYOUT_FILE;
    ResManager.downloadFiles([file], this, (ok) => {
      if (ok) return this.load(file);
      const text = `download uilayout faile, urlBase:${urls.basePath}, file: ${file}`;
      GameLogger.LogInfo(text, 'uilayout');
      this.onUILayoutDownload(null);
    });
  }

  /** Bypasses the memory cache, so that a retry doesn't get the same damaged file. */
  private load(file: string): void {
    const type = file.endsWith('.txt') ? 'text' : 'json';
    loadOne(file, this, this.onUILayoutDownload, { type, cache: false });
  }

  /**
   * Receives the loaded file, or null when the device download failed. A file that arrives while
   * another is being unpacked is dropped, since starting the unpacker again would discard its
   * progress.
   */
  private onUILayoutDownload(data: unknown): void {
    splitHouseSubTasks();
    if (this.getLoadedMapData) return;
    GameLogger.LogInfo('LoginScene end load uilayout', 'login');
    if (!data) return this.fail();
    this.getLoadedMapData = true;
    if (typeof data === 'string') this.unpacker.start(data);
    else this.install(data);
  }

  private install(content: unknown): void {
    // Lowered before parsing, because `fail` may start a new download at once, and its file would
    // be ignored while the flag is still set.
    this.getLoadedMapData = false;
    if (typeof content === 'string') {
      sendTestLog('uilayout unziped str');
      sendTestLog('uilayout start parse');
    }
    const layouts = parseLayouts(content);
    if (!layouts) {
      sendTestLog('uilayout parse error');
      GameLogger.LogError('downloadUILayoutFinished JSON.parse(decodeURIComponent) failed');
      return this.fail();
    }
    sendTestLog('uilayout parsed,start copy');
    // The layouts must be in place before `installed` runs, as the owner goes on to load resources
    // from there.
    useLayouts(layouts);
    sendTestLog('uilayout parsed,end copy');
    report(0);
    this.installed();
  }

  private fail(): void {
    // The index is taken before the increment, so the first failure uses entry 0 while the log
    // below already shows a count of 1.
    const way = WAYS[this.failures++ % WAYS.length]!;
    GameLogger.LogInfo(
      `onUILayoutDownload uiLayout is null, try loadUILayout again, retryCount:${this.failures}`,
      'uilayout',
    );
    report(-1);
    notify('upload_client_log');
    if (way === 'again') this.startLoadUILayout();
    else if (way === 'ask') this.promptRetry();
    else this.offerToClean();
  }

  private promptRetry(): void {
    showRetryPrompt(100401, '__LoadUILayout__MsgBox_', this, this.startLoadUILayout);
  }

  private offerToClean(): void {
    GameLogger.LogInfo('cleanAllLocalUserData', 'uilayout');
    // Clearing ends in a callback that can come after this step is destroyed. The loading tip is
    // stopped in either case, but a new download starts only if the step still exists.
    const cleaned = () => {
      notify('STOP_TIP_LOADING');
      if (!this.destroyed) this.startLoadUILayout();
    };
    const clean = () => {
      notify('START_TIP_LOADING');
      ConfProxy.getCurConfProxy()?.loseStoredTables();
      loginChannel().clearAllLocalUserData(cleaned);
    };
    notify('SHOW_MSG', { text: CLEANING, onConfirm: Handler.once(this, clean) });
  }
}

/**
 * Sends the time since the attempt began, in milliseconds, with 0 for success and -1 for failure.
 * On success this includes unpacking, parsing and installing.
 */
function report(load_status: 0 | -1): void {
  const telvo = TelvoMgr.getInstance();
  const load_time = clock.wallTime() - telvo.begin_loading_time;
  telvo.postToTelvo(Telvotype.Load, { load_time, load_status, target: 'uilayout' });
}
