/*
 * Binds the game to Facebook's promise and callback interface for start-up, login, payments, ads
 * and shares. init builds the `started` promise, and whatever needs the locale waits for it. A
 * login fetches the signed player info, stores it as signatureInfo and raises EVENT_USER_INFO_RET;
 * doAuth then sends that record to the game's server, so it must not run earlier. Ads, pauses,
 * image shares and chat groups are handed to their own modules.
 */
import { GameLanguage } from '#config/GameLanguage';
import { GameLanguageSupport } from '#config/GameLanguageSupport';
import { notify } from '#core/GameFacade';
import { gameConfig } from '#core/gameConfig';
import { GameLogger } from '#log/GameLogger';
import type { AD_POS } from '../../AD_POS';
import { BaseSDK, type Done } from '../../BaseSDK';
import type { LaunchOptions } from '../../miniHost';
import { orderByTessik } from '../../pay/tessikOrder';
import { serverLink } from '../../serverLink';
import { getquery } from '../../share/query';
import type { ShareMessage } from '../../share/share';
import { AdRequest } from '../ads/AdRequest';
import { beginLogin, loginFailed, signIn } from '../login';
import type { FacebookLogin } from '../wire';
import { AdQueue } from './AdQueue';
import { createOrJoinChatGroup } from './chatGroup';
import { fsdk, type SignedPlayerInfo } from './FBSDK';
import { followPauses } from './pauses';
import { shareImage } from './shares';

const { CN_TRA, EN } = GameLanguageSupport;

/** The Facebook instant-game channel. */
export class FacebookSDK extends BaseSDK {
  /**
   * Unset until the signed player info has arrived; doAuth reads it without a check.
   */
  private signatureInfo!: FacebookLogin;
  /**
   * Set by init, so onLanguageInitReady must be called after it.
   */
  private started!: Promise<void>;
  /**
   * Stays false unless the platform supports purchases and has reported its payments as ready.
   */
  private canPay = false;
  private readonly ads = new AdQueue();

  /** Without the publisher's SDK the game starts all the same, but takes no payments. */
  override init(): void {
    super.init();
    fsdk().setLoadingProgress(0);
    this.started = this.startTessik().then(async (hasBilling) => {
      fsdk().setLoadingProgress(100);
      // The callback is turned into a promise so that `started` resolves only after the platform
      // has started the game. Pauses, the first ad and billing are set up after that.
      await new Promise<void>((started) => fsdk().startGameAsync(started));
      followPauses(this);
      this.ads.preloadAd();
      if (hasBilling) this.startBilling();
    });
  }

  /**
   * The role and game ids are set even where purchases are unsupported; the check after them only
   * decides whether canPay can become true.
   */
  private startBilling(): void {
    const { billing_game_id } = gameConfig.channel_settings;
    this.setChannelArgs('roleid', fsdk().player.getID());
    if (billing_game_id) this.setChannelArgs('gameid', billing_game_id);
    if (!fsdk().getSupportedAPIs().includes('payments.purchaseAsync')) return;
    fsdk()
      .getRealSDK()
      .payments.onReady(() => {
        this.canPay = true;
      });
  }

  /** The platform knows the locale only once it has started the game. */
  override onLanguageInitReady(ready: () => void): void {
    void this.started.then(ready);
  }

  /**
   * A fixed setting wins over the platform's locale, and an unknown one such as "klingon" falls
   * back to CN_TRA. With "auto", the three Chinese locales give CN_TRA and any other, such as
   * fr_FR, gives EN.
   */
  override getLocale(): GameLanguageSupport {
    const name = gameConfig.default_language.toUpperCase();
    if (name !== 'AUTO') return GameLanguageSupport[name as keyof typeof GameLanguageSupport] ?? CN_TRA;
    return ['zh_CN', 'zh_HK', 'zh_TW'].includes(fsdk().getLocale()) ? CN_TRA : EN;
  }

  override getDiInfo(): Record<string, unknown> {
    return { ...super.getDiInfo(), channel: 'fb' };
  }

  /**
   * Null means that the game was opened without a query. A query without a scene counts as scene
   * 0, and the fields that other hosts fill stay empty.
   */
  override getLaunchOptionsSync(): LaunchOptions | null {
    const text = fsdk().getEntryPointData()?.query;
    if (!text) return null;
    const query = getquery(text);
    return { query, scene: Number(query.scene ?? 0), shareTicket: '', referrerInfo: {} };
  }

  doLogin(): void {
    // Has to come before the request, since both of its outcomes pass through the wrapper made for
    // this attempt.
    const ifNewest = beginLogin(this);
    fsdk()
      .player.getSignedPlayerInfoAsync()
      .then(
        ifNewest((info) => this.onSignedPlayerInfoAsync(info)),
        ifNewest((error: unknown) => loginFailed(this, 'Facebook', error)),
      );
  }

  /**
   * The signature doubles as the session code. UID and SESSION are set before tsLogin, which is
   * not awaited: its failure is logged and the game's own login goes on. Without the publisher's
   * SDK, sauth_json is an empty object.
   */
  private onSignedPlayerInfoAsync({ $1: { playerID, signature } }: SignedPlayerInfo): void {
    const { tessik } = this;
    this.signatureInfo = {
      player_id: playerID,
      session_code: signature,
      name: fsdk().player.getName(),
      photo: fsdk().player.getPhoto(),
      rawData: JSON.stringify({ uid: playerID, token: signature, lang: GameLanguage.getCurLan() }),
      // The server expects the record from before the SDK's own login.
      sauth_json: tessik?.getProp('SAUTH_JSON') ?? {},
    };
    tessik?.setPropStr('UID', playerID);
    tessik?.setPropStr('SESSION', signature);
    tessik?.tsLogin().catch((error) => GameLogger.LogError(`tsLogin fail:${JSON.stringify(error)}`));
    this.event('EVENT_USER_INFO_RET');
  }

  override doAuth(): void {
    signIn(this, 'auth/do_auth_fb', this.signatureInfo.session_code, this.signatureInfo);
    // The shortcut is offered independently of the sign-in, and its failure only reaches the log.
    fsdk()
      .canCreateShortcutAsync()
      .then((can) => can && fsdk().createShortcutAsync())
      .catch((error) => GameLogger.Log(`no shortcut: ${JSON.stringify(error)}`));
  }

  override payable(): boolean {
    return this.canPay;
  }
  override createOrder(goodsId: string, _goodsCount = 1, extInfo?: object): void {
    orderByTessik(this, goodsId, extInfo);
  }

  /**
   * The position is ignored because the queue loads one configured ad unit for all of them.
   */
  override watchAD(_pos: AD_POS, success?: Done, fail?: Done): void {
    this.ads.watch(new AdRequest(success, fail));
  }

  override sharesInside(): boolean {
    return true;
  }
  override takesCaptures(): boolean {
    return true;
  }
  override share(message: ShareMessage, success?: Done, fail?: Done): void {
    shareImage(message, success, fail);
  }

  override canSubscribeBot(): Promise<boolean> {
    return new Promise((resolve) => fsdk().player.canSubscribeBotAsync(resolve));
  }

  /**
   * BOT_UPDATE follows both a subscription and a refused one, but the server is told only of the
   * first. If the platform says that the player can't subscribe, nothing is sent.
   */
  override trySubscribeBot(): void {
    const subscribed = () => {
      serverLink.now.ask('user/enable_fb_push', {});
      notify('BOT_UPDATE');
    };
    const { player } = fsdk();
    player.canSubscribeBotAsync(
      (can) => can && player.subscribeBotAsync(subscribed, () => notify('BOT_UPDATE')),
    );
  }

  override joinGroupChat(groupId: string, contextId: string, joined: (contextId: string) => void): void {
    // The context id is read only after the move, because a newly matched group has another id
    // than the one passed in.
    createOrJoinChatGroup(groupId, contextId, () => joined(fsdk().context.getID()));
  }
}
