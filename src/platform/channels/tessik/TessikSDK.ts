/*
 * Routes login, payment, ads and shares through the `tessik` object, which must have started
 * first. Login fills one shared record, `signatureInfo`: `doLogin` gets the SDK's properties,
 * `onLogin` copies them into the record, and `completeLogin` raises the event that ends this
 * stage. `doAuth` then sends the record as it stands, so it has to come after a completed login.
 * Launch options arrive asynchronously and are kept once received. Subclasses adapt the flow by
 * overriding `isValidLogin`, `completeLogin` or `doAuth`.
 */
import { GameLanguage } from '#config/GameLanguage';
import { LOGIN_FAILED } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { Handler, type Point, stage } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { GENDER } from '#util/gender';
import type { AD_POS } from '../../AD_POS';
import { BaseSDK, type Done } from '../../BaseSDK';
import { type LaunchOptions, miniHost } from '../../miniHost';
import { orderByTessik } from '../../pay/tessikOrder';
import { AdRequest } from '../ads/AdRequest';
import { beginLogin, type IfNewest, loginFailed, signIn } from '../login';
import type { TessikLogin } from '../wire';
import { watchTessikAd } from './ads';
import { readLaunchOptions, shareByTessik } from './shares';

/**
 * A channel whose login, payments, ads and shares go through the publisher's unified SDK. It serves 4399 as it is; the
 * other hosts have subclasses.
 */
export class TessikSDK extends BaseSDK {
  /** The login record. Each login overwrites the fields that it knows. */
  protected readonly signatureInfo = {} as TessikLogin;
  private launchOptions: LaunchOptions | null = null;

  override init(): void {
    super.init();
    // The listeners need `tessik`, so they are added only after a successful start.
    void this.startTessik().then((started) => started && this.onInitSDK());
  }

  private onInitSDK(): void {
    this.tessik!.addEventListener('show', (options) => this.onShow(options));
    this.tessik!.addEventListener('hide', () => this.onHide());
  }

  /**
   * Sends the same options three ways: by `notify` and as two stage events whose names differ only
   * in case. Listeners may use either spelling, so all three have to stay.
   */
  protected onShow(options: LaunchOptions): void {
    notify('PLATFORM_ON_SHOW', options);
    stage.event('platform_on_show', options);
    stage.event('PLATFORM_ON_SHOW', options);
  }

  protected onHide(): void {
    notify('PLATFORM_ON_HIDE');
    stage.event('PLATFORM_ON_HIDE');
  }

  override getSystemInfoSync(): void {
    this.readSystemInfo(miniHost());
  }

  /** Null until the SDK has responded to the first call. */
  override getLaunchOptionsSync(): LaunchOptions | null {
    // Until an answer is stored, each call sends a new request, and the call that sends it usually
    // still returns null. If the SDK offers no such request, the callback runs at once with empty
    // options, so even the first call returns an object.
    if (!this.launchOptions && this.tessik) {
      readLaunchOptions(this.tessik, (options) => {
        this.launchOptions = options;
      });
    }
    return this.launchOptions;
  }

  /**
   * Makes no check, so each launch counts as one from the icon. A subclass whose host can tell the
   * difference overrides this.
   */
  override isEnterFromDesktopIcon(): boolean {
    return true;
  }

  doLogin(): void {
    if (!this.tessik) return loginFailed(this, 'Tessik', 'this host has no SDK');
    // The launch options usually arrive before the login does.
    this.getLaunchOptionsSync();
    const ifNewest = beginLogin(this);
    // `catch` comes after `then`, so an error thrown in `onLogin`, such as an invalid session,
    // ends in the same dialog as a failed `tsLogin`.
    this.tessik
      .tsLogin()
      .then(ifNewest(() => this.onLogin()))
      .catch(ifNewest((reason: unknown) => this.onLoginFail(reason, ifNewest)));
  }

  private onLogin(): void {
    // Turns a missing property into an empty string, so that the `||` fallbacks below apply:
    // without a `CHANNEL_USER_ID`, the `UID` becomes the player id.
    const text = (name: string) => String(this.tessik!.getProp(name) ?? '');
    const sauth_json = this.tessik!.getProp('SAUTH_JSON') as { sessionid: string | number };
    const session_code = String(sauth_json.sessionid);
    const player_id = text('CHANNEL_USER_ID') || text('UID');
    if (!this.isValidLogin(session_code, player_id))
      throw new Error('session id invalid or playerid invalid');
    // Options that haven't arrived count as none. The spread below then adds no `scene` or `via`,
    // and values from an earlier login stay in the record.
    const { scene, query } = this.getLaunchOptionsSync() ?? {};
    // Some hosts share the profile only by a button, which isn't shown again when the player reconnects.
    const known = this.signatureInfo.player_id === player_id ? this.signatureInfo : undefined;
    // The new values are computed before any is assigned, so `known` still gives the old ones
    // although it is the same object. If player 7 logs in again without a name, the earlier name
    // stays; if player 8 follows, the name becomes empty instead of being taken from player 7.
    // Fields not listed here, such as `is_user_info_auth`, keep their values.
    Object.assign(this.signatureInfo, {
      system_info: this.platformSystemInfo ?? {},
      player_id,
      sauth_json,
      gender: known?.gender ?? GENDER.UNKNOWN,
      name: text('CHANNEL_USER_NAME') || (known?.name ?? ''),
      photo: text('CHANNEL_USER_PHOTO') || (known?.photo ?? ''),
      session_code,
      rawData: JSON.stringify({ uid: player_id, token: session_code, lang: this.getLocale() }),
      channel_extra: {},
      ...(scene && { scene, via: query?.via }),
    } satisfies TessikLogin);
    this.completeLogin();
  }

  /**
   * A numeric 0 and the string '0' both arrive here as '0' and are refused. The player id is there
   * for overrides that check it too.
   */
  protected isValidLogin(sessionCode: string, _playerId: string): boolean {
    return sessionCode !== '0';
  }

  /** Adds what the host contributes to the login record, then raises `EVENT_USER_INFO_RET`. */
  protected completeLogin(): void {
    this.event('EVENT_USER_INFO_RET');
  }

  private onLoginFail(reason: unknown, ifNewest: IfNewest): void {
    GameLogger.LogError(`login fail：${reason instanceof Error ? reason.message : JSON.stringify(reason)}`);
    // Confirming and declining both log in again, each through its own one-time handler. The
    // stored `WX_MINIGAME_USERINFO` is cleared before the new attempt.
    const retry = () =>
      Handler.once(
        this,
        ifNewest(() => {
          this.tessik!.setProp('WX_MINIGAME_USERINFO', null);
          this.doLogin();
        }),
      );
    notify('STOP_TIP_LOADING');
    notify('SHOW_MSG', {
      text: GameLanguage.getTextById(LOGIN_FAILED),
      onConfirm: retry(),
      onDecline: retry(),
    });
  }

  override doAuth(): void {
    signIn(this, 'auth/do_auth_ts', this.signatureInfo.session_code, this.signatureInfo);
  }

  override payable(): boolean {
    return this.tessik !== null;
  }
  override createOrder(goodsId: string, _goodsCount = 1, extInfo?: object): void {
    orderByTessik(this, goodsId, extInfo);
  }

  override watchAD(_pos: AD_POS, success?: Done, fail?: Done): void {
    watchTessikAd(this, new AdRequest(success, fail));
  }

  /** These hosts don't report the outcome, so the share counts as sent. */
  override do_channel_share(
    _at: Point,
    title: string,
    query: string,
    imageUrl: string,
    success?: Done,
    fail?: Done,
  ): void {
    // `fail` runs only if the SDK or its `ShareInfo` class is missing.
    if (shareByTessik(this.tessik, { title, query, imageUrl })) success?.();
    else fail?.();
  }
}
