/*
 * Connects the login scene's buttons and notifications to two helpers: `SignIn` gets the player
 * signed in, and `GameEntry` takes over once the connection reports a successful login. Several
 * data notifications are passed to `GameEntry` as the first data of their kind, and the arrival of
 * the home data switches the scene. `this.view` is the scene, so the page with its buttons is
 * `this.view.view`, which must exist before `init` runs.
 */
import { notify } from '#core/GameFacade';
import { SceneEnum } from '#core/scene/SceneEnum';
import { GameLogger } from '#log/GameLogger';
import { GameConnection } from '#net/GameConnection';
import { loginChannel } from '#net/LoginChannel';
import { LOGIN_ERROR } from '#net/LoginError';
import { APP_CHANNEL } from '#platform/native/APP_CHANNEL';
import { AppNacreMarket } from '#platform/native/AppNacreMarket';
import { choosePageLanguage } from '#platform/pageLanguage';
import type { HomeSceneData } from '#scene/SceneCommand';
import { VexaMediator } from '#scene/VexaMediator';
import { GameEntry } from './flow/GameEntry';
import { SignIn } from './flow/SignIn';
import { hasNoAccounts } from './flow/testLogin';
import type { LoginScene } from './LoginScene';
import { loginSettings } from './settings';

/** Drives the login scene: signs the player in and enters the game. */
export class LoginSceneMediator extends VexaMediator<LoginScene> {
  static override readonly NAME = 'LoginSceneMediator';
  static readonly LOGIN_ERROR = LOGIN_ERROR;

  /**
   * The handlers are closures because field initialisers run before the constructor body assigns
   * `signIn` and `entry`. Reading either directly here would give undefined.
   */
  override readonly notifications = {
    PRE_CONF_FINISHED: () => this.entry.onPreConfFinished(),
    UPDATE_BAG_DATA: () => this.entry.firstDataArrived('UPDATE_BAG_DATA'),
    INIT_HOME_INFO: (home: HomeSceneData) => this.toHome(home),
    LOGIN_REVIEW: () => this.signIn.loginReview(),
    LOGIN_GET_USER_INFO_RET: () => this.userInfoArrived(),
    PET_DATA_CHANGE_NOTIFY: () => this.entry.firstDataArrived('PET_DATA_CHANGE_NOTIFY'),
    UPDATE_SKILL_VIEW: () => this.entry.firstDataArrived('UPDATE_SKILL_VIEW'),
    NEED_COMPACT_CONFIRM: () => this.signIn.showLoginButton(),
    DONE_COMPACT_CONFIRM: () => this.agreementConfirmed(),
    UPDATE_ACHIEVE_DATA: () => this.entry.firstDataArrived('UPDATE_ACHIEVE_DATA'),
    APP_SDK_LOGIN_SUCCESS: () => this.storeSignedIn(),
    SHOW_AGE_TIPS: () => this.view.showAgeTips(true),
    STOP_TIP_LOADING: () => this.signIn.waitingEnded(),
  };

  private readonly signIn: SignIn;
  private readonly entry: GameEntry;

  constructor(scene: LoginScene) {
    super(scene);
    this.signIn = new SignIn(this, scene);
    this.entry = new GameEntry(this, scene);
  }

  /** The first game scene is being entered. */
  get enterGamePrepare(): boolean {
    return this.entry.enterGamePrepare;
  }

  override init(): void {
    const { signIn, entry } = this;
    const { btnCommonLogin, btnDebugLogin, btnServer, boxServer, btnTest, btnUserCenter } = this.view.view;
    btnCommonLogin.onClick(signIn, signIn.commonLoginBtnClick);
    btnDebugLogin.onClick(signIn, signIn.debugLoginBtnClick, { throttle: 1000 });
    btnServer.onClick(this, () => {
      boxServer.visible = !boxServer.visible;
    });
    // The page selected the current language before this mediator was created, so that first
    // selection doesn't count as a choice by the player.
    if (hasNoAccounts()) this.view.view.inputLang.onSelect(this, choosePageLanguage);
    btnTest.onClick(this, this.appTestClick);
    btnUserCenter.onClick(this, () => AppNacreMarket.openUserCenter());
    // Subscribed before `begin`, so that even a login that succeeds at once is heard.
    GameConnection.getInstance().on('EVENT_LOGIN_SUCCEEDED', entry, entry.start);
    signIn.begin();
  }

  /**
   * Ad preloading waits for the user info, and `entry` is told of the data first.
   */
  private userInfoArrived(): void {
    this.entry.firstDataArrived('LOGIN_GET_USER_INFO_RET');
    loginChannel().initPreLoadAd();
  }

  private toHome(data: HomeSceneData): void {
    GameLogger.LogInfo('LoginScene start switchScene home', 'login');
    notify('SWITCH_SCENE', { from: SceneEnum.LOGIN, to: SceneEnum.HOME_SCENE, data });
  }

  /** The player has accepted the terms, so the channel continues signing in. */
  private agreementConfirmed(): void {
    // Without a connection the button keeps its state, so a visible one can still be tapped.
    if (isConnected()) this.view.updateCommonLoginBtn(false);
  }

  /** The publisher's own store has signed the player in; next is the game server. */
  private storeSignedIn(): void {
    const channel = loginChannel();
    // Goes on only if all three hold: an app SDK, this one channel, and an open connection. In any
    // other case neither the waiting display nor the button changes.
    if (!channel.isAppSDK() || channel.getChannelName() !== APP_CHANNEL.VERRANO || !isConnected()) return;
    // The matching `STOP_TIP_LOADING` reaches `signIn.waitingEnded` through the table above.
    notify('START_TIP_LOADING');
    this.view.updateCommonLoginBtn(false);
  }

  private appTestClick(): void {
    loginChannel().do_channel_share({ x: 0, y: 0 }, 'test', 'query', loginSettings.testImage);
  }
}

/**
 * Asks for the status at each call, since the connection can change between notifications. Being a
 * `const` below the class, it may be called only after the module has finished loading.
 */
const isConnected = (): boolean => GameConnection.getInstance().getSocketStatus() === 2;
