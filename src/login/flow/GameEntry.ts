import { ConfProxy } from '#config/ConfProxy';
import { loadAllFonts } from '#content/fonts/load';
import { notify } from '#core/GameFacade';
import { clock, hasLayouts } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { loginChannel } from '#net/LoginChannel';
import { sendTestLog } from '#net/serviceRequests';
import { AppDetect } from '#platform/native/AppDetect';
import { AppSDK } from '#platform/native/AppSDK';
import { startLoopDelayTest } from '#platform/native/delayTest';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import { loadSmallFiles } from '#res/smallFiles';
import type { LoginScene } from '../LoginScene';
import { isStoryDue } from '../openingStory';
import { applyAddresses, applyPerformanceLevel } from './applyLoginSettings';
import { checkParseVersionFile } from './completeManifest';
import { doEnterGame, enterHome, loadFirstScene } from './enterGame';
import { FirstData, type FirstDataReply } from './FirstData';
import { GameCode } from './GameCode';
import { LayoutFile } from './LayoutFile';
import { LoadingTasks } from './LoadingTasks';
import { Step } from './Step';
import { showRetryPrompt } from './showRetryPrompt';

const ENTER_MS = 100;
const STORY_CHECK_MS = 100;
/** How long to wait for the home data before showing a retry prompt. */
const HOME_MS = 15_000;

/**
 * Takes a signed-in player to the first game scene by loading tables, initial data, settings, page layouts and
 * resources. Restarts on each sign-in, skipping whatever this run has already loaded.
 */
export class GameEntry extends Step {
  /** Whether the file cache has been checked in this run. */
  private static have_check_invalide_files = false;

  /** Whether the first scene is being entered. A running opening story still plays to its end. */
  enterGamePrepare = false;
  private preloadFinished = false;
  private readonly tasks: LoadingTasks;
  private readonly gameCode = new GameCode(this, () => this.loadTables());
  private readonly firstData = new FirstData(this, () => this.applySettings());
  private readonly layoutFile = new LayoutFile(this, () => this.layoutsInstalled());

  constructor(
    owner: object,
    private readonly scene: LoginScene,
  ) {
    super(owner);
    const { resLoader, loadingBar } = scene;
    this.tasks = new LoadingTasks(this, scene);
    resLoader.on('EVENT_PRELOAD_PROGRESS', this, this.preloadProgress);
    resLoader.on('EVENT_PRELOAD_FINISH', this, this.preloadFinish);
    resLoader.on('EVENT_LOAD_FAILED', this, this.onLoadFailed);
    loadingBar?.on('EVENT_LOAD_FINISH', this, this.loadingBarFinish);
  }

  /** Runs once the player has signed in. The code comes first, so that no feature misses a table or a server message. */
  start(): void {
    notify('STOP_TIP_LOADING');
    void loadAllFonts();
    this.tasks.startUpdateLoadingBar();
    this.tasks.showLoadingState('LOAD_GAME_CONF');
    this.gameCode.require();
  }

  private loadTables(): void {
    const channel = loginChannel();
    if (ConfProxy.needPullConf) notify('PRE_GAME_CONF');
    else {
      notify('PRE_CONF_FINISHED');
      if (channel.isAudit()) ConfProxy.getCurConfProxy()?.detectMultLanConf();
    }
    if (channel instanceof AppSDK) channel.pauseSilentLoad();
  }

  /** The tables are current. */
  onPreConfFinished(): void {
    notify('REGISTER_STREAM');
    loginChannel().onConfLoaded();
    this.tasks.loadingBarTaskUpdate('LOAD_GAME_CONF', 1);
    this.firstData.request();
  }

  firstDataArrived(reply: FirstDataReply): void {
    this.firstData.arrived(reply);
  }

  /** Runs once everything that the settings depend on has loaded. */
  private applySettings(): void {
    TelvoMgr.getInstance().postToTelvo(Telvotype.Identification);
    if (!GameEntry.have_check_invalide_files) {
      GameEntry.have_check_invalide_files = true;
      loginChannel().checkCleanLocalInvalideFiles();
    }
    applyPerformanceLevel();
    applyAddresses(this.scene.view.inputUrl.text);
    checkParseVersionFile();
    if (hasLayouts()) this.layoutsReady();
    else {
      this.tasks.showLoadingState('LOAD_UI_LAYOUT');
      loadSmallFiles(loadFirstScene);
      this.layoutFile.startLoadUILayout();
    }
    if (isStoryDue()) this.scene.startNovicePlot();
  }

  private layoutsInstalled(): void {
    loginChannel().triggerGC();
    this.tasks.showLoadingState('LOAD_GAME_RES');
    this.layoutsReady();
    sendTestLog('uilayout finished,start res');
  }

  private layoutsReady(): void {
    GameLogger.LogInfo('LoginScene start load res', 'login');
    this.scene.updateCommonLoginBtn(false);
    this.tasks.stopVirtualProgress();
    this.tasks.loadingBarTaskUpdate('LOAD_UI_LAYOUT', 1);
    this.scene.resLoader.start();
  }

  private preloadProgress(part: number): void {
    this.tasks.loadingBarTaskUpdate('LOAD_GAME_RES', part);
  }

  private preloadFinish(ok: boolean): void {
    sendTestLog('on pre load finished');
    this.tasks.loadingBarTaskUpdate('LOAD_GAME_RES', ok ? 1 : 0);
    if (!ok) return;
    this.preloadFinished = true;
    GameLogger.LogInfo('preloadFinish', 'login');
    if (this.scene.loadingBar?.value === 1) this.loadingBarFinish();
  }

  /** The resources and the loading bar can finish in either order; whichever is last enters the game. */
  private loadingBarFinish(): void {
    GameLogger.LogInfo('loadingBarFinish', 'login');
    if (!this.preloadFinished) return;
    this.preloadFinished = false;
    this.tasks.stopUpdateLoading();
    clock.once(ENTER_MS, this, this.checkEnterGame);
  }

  private onLoadFailed(): void {
    showRetryPrompt(100402, '__ResLoaderRetry__MsgBox_', this, () => {
      this.scene.resLoader.start();
      this.tasks.loadingBarTaskUpdate('LOAD_GAME_RES', 0);
      AppDetect.detect_login_state(0, '游戏ui资源下载失败');
    });
  }

  private checkEnterGame(): void {
    sendTestLog('on checkEnterGame');
    GameLogger.LogInfo('LoginScene doEnterGame', 'login');
    this.enterGamePrepare = true;
    this.scene.resLoader.end();
    notify('STOP_TIP_LOADING');
    if (this.scene.isStoryOn) return clock.loop(STORY_CHECK_MS, this, this.checkNovicePlotFinished);
    this.enter();
    AppDetect.set_login_duration();
    AppDetect.detect_login_state(1, '');
    startLoopDelayTest();
  }

  private checkNovicePlotFinished(): void {
    if (this.scene.isStoryOn) return;
    clock.clear(this, this.checkNovicePlotFinished);
    this.enter();
  }

  private enter(): void {
    clock.timeout(HOME_MS, this, this.promptHomeRetry);
    doEnterGame();
  }

  /** Offers a retry after the server rejected the home request or sent an unusable response. */
  private promptHomeRetry(): void {
    showRetryPrompt(100403, 'home_missing', this, () => {
      clock.timeout(HOME_MS, this, this.promptHomeRetry);
      enterHome();
    });
  }
}
