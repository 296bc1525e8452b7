import { GameLanguage } from '#config/GameLanguage';
import { CONFIRM, CONNECT_FAILED, LOGIN_FAILED, type TextId } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { clock, device, Handler, hideStatistics, host, showStatistics } from '#engine';
import { debugMode } from '#log/debugMode';
import { GameLogger } from '#log/GameLogger';
import { GameConnection } from '#net/GameConnection';
import { loginChannel } from '#net/LoginChannel';
import { LOGIN_ERROR } from '#net/LoginError';
import { reconnectPace } from '#net/reconnectPace';
import { GET_CONF_ADD_TYPE } from '#platform/GET_CONF_ADD_TYPE';
import { AppAndroidSDK } from '#platform/native/AppAndroidSDK';
import { Platform } from '#platform/Platform';
import { TelvoMgr } from '#platform/reports/TelvoMgr';
import { Telvotype } from '#platform/reports/Telvotype';
import { isRecord } from '#util/json';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import type { LoginScene } from '../LoginScene';
import { GameCode } from './GameCode';
import { LoginForm } from './LoginForm';
import { RunMode } from './RunMode';
import { Step } from './Step';
import { showRetryPrompt } from './showRetryPrompt';
import { hasNoAccounts, requestTestLogin } from './testLogin';

const { INNER, TESTING, PRODUCTION } = GET_CONF_ADD_TYPE;
const { STOP, REVIEW } = GameConnection.DISCONNECT_TYPE;
const AUTH_FAILED = "'status':'auth fail'";
/** The delay before a tester is shown the waiting indicator. */
const WAIT_MS = 500;
/** The number of failed connection attempts before the player is prompted. */
const MAX_FAILED_CONNECTS = 3;

/** The message for each reason for returning to the login. Reasons not listed have already been shown. */
const REASONS: Readonly<Record<string, TextId>> = {
  [LOGIN_ERROR.REPLACE_ACCOUNT]: 100011,
  [LOGIN_ERROR.RETRY_TOO_MUCH]: 100999,
  [LOGIN_ERROR.CHANNEL_ERROR]: CONNECT_FAILED,
  [LOGIN_ERROR.ADDICTION_LIMIT]: 63200001,
};

/** Signs the player in: manually for testers, who choose a server, and automatically for everyone else. */
export class SignIn extends Step {
  /** Whether the statistics have been shown; native apps show them once per run. */
  private static showStat = false;

  private readonly form: LoginForm;
  private readonly runMode = new RunMode();
  private failedConnects = 0;

  constructor(
    owner: object,
    private readonly scene: LoginScene,
  ) {
    super(owner);
    this.form = new LoginForm(scene.view);
    const connection = GameConnection.getInstance();
    connection.on('EVENT_LOGIN_SUCCEEDED', this, this.succeeded);
    connection.on('EVENT_LOGIN_FAILED', this, this.onLoginFailed);
    connection.on('EVENT_CONNECT_FAILED', this, this.onConnectFailed);
    loginChannel().on('EVENT_LOGIN_FAILED', this, this.onLoginFailed);
  }

  override end(): void {
    super.end();
    this.runMode.clear();
  }

  /**
   * After a forced return to the login, signing in is manual. Otherwise two devices would keep signing each other out.
   */
  begin(): void {
    const { sceneCreateData: reason, autoStartTime } = this.scene;
    const textId = REASONS[String(isRecord(reason) ? reason.type : reason)];
    if (textId !== undefined) showMessage(GameLanguage.getTextById(textId));
    clock.once(autoStartTime, this, this.autoStarLogin, reason === undefined);
  }

  /** Determines the login mode, and signs in unless the player has to press the button. */
  autoStarLogin(signsIn = true): void {
    this.runMode.choose((isDebug) => {
      if (isDebug) this.onSocketOpen();
      else if (signsIn) this.onSocketClose();
      else this.showLoginButton();
      // Only now, so that the login page and its button never share the network with the rest of the game.
      clock.frameOnce(1, this, GameCode.startDownload);
    });
  }

  commonLoginBtnClick(): void {
    this.scene.updateCommonLoginBtn(false);
    this.autoStarLogin();
  }

  /** Testers choose server and account. */
  private onSocketOpen(): void {
    const { scene, form } = this;
    const { inputUserId, btnServer, clientVer, boxAppUtils } = scene.view;
    debugMode.IS_DEBUG = true;
    GameLogger.LogInfo('Try connect inner host success!', 'login');
    this.showStatistics();
    scene.useInnerSkeleton();
    scene.hideLoadingBarShowLoginBtn();
    inputUserId.parent!.visible = Platform.isOnPCDebug();
    if (!inputUserId.parent!.visible) btnServer.centerX = 0;
    clientVer.text = `ver:${loginChannel().getClientVersion()}`;
    loginChannel().initJFPurchaseURL();
    form.fill(INNER);
    form.setConnectInfoFromStorage();
    boxAppUtils.visible = device.native;
  }

  private showStatistics(): void {
    const choice = LocalStorageMgr.getItem('debug_show_enable') ?? gameConfig.debug_show_enable;
    if (choice === '0') return;
    if (!device.native) return showStatistics(0, 10);
    if (!SignIn.showStat) showStatistics(0, 60);
    SignIn.showStat = true;
  }

  /** Players sign in automatically. */
  private onSocketClose(): void {
    GameLogger.LogInfo('Try connect inner host fail!', 'login');
    debugMode.IS_DEBUG = false;
    hideStatistics();
    host.silenceConsole?.();
    this.scene.view.boxInput.visible = true;
    this.form.fill(PRODUCTION);
    loginChannel().initJFPurchaseURL();
    this.loginBtnClick();
  }

  /** Runs when the server redirects a build under review to the review servers. */
  loginReview(): void {
    GameLogger.LogInfo('LoginReview', 'login');
    debugMode.IS_TESTING = true;
    GameConnection.getInstance().disconnect(REVIEW);
    this.form.fill(TESTING);
    this.loginBtnClick();
  }

  /** Shows the waiting indicator on a slow server, because pressing again would restart the login. */
  debugLoginBtnClick(): void {
    clock.once(WAIT_MS, this, this.showWaiting);
    this.loginBtnClick();
  }

  private showWaiting(): void {
    notify('START_TIP_LOADING');
  }

  /** Whoever ends the wait also ends one that isn't shown yet, such as a host with its own login button. */
  waitingEnded(): void {
    clock.clear(this, this.showWaiting);
  }

  loginBtnClick(): void {
    const login = this.form.submit();
    const connection = GameConnection.getInstance();
    const connect = () => notify('LOGIN', login);
    this.scene.cheer();
    this.scene.showAgeTips(false);
    TelvoMgr.getInstance().postToTelvo(Telvotype.LoginUI);
    const channel = loginChannel();
    if (channel instanceof AppAndroidSDK) channel.checkPermissions();
    if (import.meta.env.MODE === 'release' || !debugMode.IS_DEBUG || !hasNoAccounts()) return connect();
    requestTestLogin(login.ip ?? '', this, (credentials) => {
      connection.testLogin = credentials ?? undefined;
      if (credentials) connect();
      else this.showConnectFailed();
    });
  }

  private succeeded(): void {
    this.failedConnects = 0;
    notify('STOP_TIP_LOADING');
  }

  /** `autoReconnect` false leaves the retry to the player; `showBox` controls whether the reason is shown. */
  private onLoginFailed(reason: string, autoReconnect = true, showBox?: boolean): void {
    GameLogger.LogInfo('onLoginFailed', 'login');
    TelvoMgr.getInstance().postToTelvo(Telvotype.RoleEnterFail);
    notify('STOP_TIP_LOADING');
    const text = reason || GameLanguage.getTextById(LOGIN_FAILED);
    const { IS_DEBUG } = debugMode;
    if (!IS_DEBUG && reason.includes(AUTH_FAILED)) return this.retryLater();
    if (!autoReconnect) {
      this.showLoginButton();
      if (showBox) showMessage(text);
    } else if (showBox !== false)
      showMessage(text, IS_DEBUG ? undefined : Handler.once(this, this.retryLater));
    else if (!IS_DEBUG) this.retryLater();
    if (IS_DEBUG) this.scene.hideLoadingBarShowLoginBtn();
  }

  private retryLater(): void {
    notify('START_TIP_LOADING');
    clock.once(reconnectPace.getReconnectWaitTime(), this, () => {
      reconnectPace.addReconnect();
      this.loginBtnClick();
    });
  }

  /**
   * Stops reconnecting and shows an error: at once for testers, who may have mistyped the address, and after several
   * failed attempts for players.
   */
  private onConnectFailed(): void {
    if (!debugMode.IS_DEBUG && ++this.failedConnects % MAX_FAILED_CONNECTS) return;
    clock.callLater(this, () => {
      GameConnection.getInstance().disconnect(STOP);
      this.showConnectFailed();
    });
  }

  /** Testers have a button to try again, until the loading bar takes its place. */
  private showConnectFailed(): void {
    notify('STOP_TIP_LOADING');
    if (debugMode.IS_DEBUG && this.scene.view.boxIP.visible)
      showMessage(GameLanguage.getTextById(CONNECT_FAILED));
    else showRetryPrompt(CONNECT_FAILED, 'login', this, this.loginBtnClick);
  }

  showLoginButton(): void {
    this.scene.updateCommonLoginBtn(true);
    notify('STOP_TIP_LOADING');
  }
}

function showMessage(text: string, onConfirm?: Handler): void {
  notify('SHOW_MSG', { text, buttons: [GameLanguage.getTextById(CONFIRM)], key: 'login', onConfirm });
}
