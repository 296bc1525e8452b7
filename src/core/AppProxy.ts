import { Proxy as FacadeProxy } from '@puremvc/puremvc-typescript-multicore-framework';
import { clock, stage } from '#engine';
import { GameFacade } from './GameFacade';

/** The signed-in account, as reported by the native shell. */
export interface AppLoginData {
  sdkUid: string;
  session: string;
  /** The account's credentials, forwarded unchanged to the game server. */
  sauthJson: string;
}

/** Caches the native shell's login while it is still valid for the game server. */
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
