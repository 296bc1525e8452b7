import { Proxy as FacadeProxy } from '@puremvc/puremvc-typescript-multicore-framework';
import { clock, stage } from '#engine';
import { GameFacade } from './GameFacade';

/** What the shell of an app knows about a signed-in account. */
export interface AppLoginData {
  sdkUid: string;
  session: string;
  /** Proves the account to the game server; passed on as it is. */
  sauthJson: string;
}

/** Keeps the login of an app's shell, for as long as the game server accepts it. */
export class AppProxy extends FacadeProxy {
  static override readonly NAME = 'AppProxy';
  /** Seconds. */
  static readonly LOGIN_SESSION_EXPIRE_TIME = 60;

  private _appLoginData: AppLoginData | null = null;
  private _loginSessionStartTime = -1;

  constructor() {
    super(AppProxy.NAME);
  }

  static getCurAppProxy(): AppProxy | null {
    const proxy = GameFacade.getInstance().retrieveProxy(AppProxy.NAME) as AppProxy | null;
    if (!proxy) stage.event('APP_CRASH', 'getCurConfProxy retrieveProxy return null');
    return proxy;
  }

  get appLoginData(): AppLoginData | null {
    const age = clock.wallTime() / 1000 - this._loginSessionStartTime;
    return age > AppProxy.LOGIN_SESSION_EXPIRE_TIME ? null : this._appLoginData;
  }
  set appLoginData(data: AppLoginData | null) {
    this._appLoginData = data;
    this._loginSessionStartTime = clock.wallTime() / 1000;
  }

  clearLoginData(): void {
    this._appLoginData = null;
  }
}
