/*
 * Tells the Huawei host when play begins and ends, and uses its player data to check the play
 * time. Login and each return to the game lead to `sendGameInEvent`, whose answer may request the
 * player's data. `checkPlayTime` runs when that data arrives and on each scene entered, so the
 * order of the two doesn't matter.
 */
import { getRunningScene } from '#core/scene/currentScene';
import { SceneEnum } from '#core/scene/SceneEnum';
import { Now } from '#core/serverTime';
import { stage } from '#engine';
import { GameLogger } from '#log/GameLogger';
import { getRandomNumStr } from '#util/random';
import type { HostCalls, LaunchOptions, MiniHost } from '../../miniHost';
import { checkAddiction } from '../../playWindow';
import { hostNamed } from '../hostInterface';
import { TessikSDK } from './TessikSDK';

export interface PlayerInfo {
  isAdult: boolean;
  isRealName: boolean;
}

export interface HuaweiHost extends MiniHost {
  submitPlayerEvent?(options: {
    eventId: string;
    eventType: 'GAMEBEGIN' | 'GAMEEND';
    success?: (result: { transactionId: string }) => void;
    fail: (error: { code?: number }) => void;
  }): void;
  getPlayerExtraInfo?(options: { transactionId: string } & HostCalls<PlayerInfo>): void;
}

/** The host doesn't track this player's play time. */
const NOT_TRACKED = 7022;
/**
 * 900,000 ms. A successful begin 10 minutes after the last request (600,000 ms) keeps the known
 * data; one after 16 minutes asks again.
 */
const PLAYER_INFO_MS = 15 * 60_000;

const hbs = () => hostNamed<HuaweiHost>('hbs');

/** The Huawei channel. It reports when play begins and ends, and applies the play-time limit for minors. */
export class HuaweiSDK extends TessikSDK {
  private isLogin = false;
  private gameIn = false;
  private transactionId = '';
  /** Null until the host has responded. */
  private playerInfo: PlayerInfo | null = null;
  /**
   * Makes the first difference infinite, so the first successful begin requests the data.
   */
  private lastRequestTime = Number.NEGATIVE_INFINITY;

  override init(): void {
    super.init();
    stage.on('SCENE_ENTERED', this, this.checkPlayTime);
  }

  protected override completeLogin(): void {
    // Must precede the call below, which does nothing before login. An earlier `onShow` is ignored
    // for the same reason.
    this.isLogin = true;
    this.sendGameInEvent();
    super.completeLogin();
  }

  protected override onShow(options: LaunchOptions): void {
    super.onShow(options);
    this.sendGameInEvent();
  }

  protected override onHide(): void {
    super.onHide();
    if (!this.gameIn) return;
    this.gameIn = false;
    const fail = () => {
      // The host still counts the play as running, so the next `onShow` must not report a second
      // begin.
      this.gameIn = true;
    };
    hbs()?.submitPlayerEvent?.({ eventId: this.transactionId, eventType: 'GAMEEND', fail });
  }

  override isEnterFromDesktopIcon(): boolean {
    const referrer = hbs()?.getLaunchOptionsSync?.().referrerInfo as { type?: string } | undefined;
    return !referrer?.type || referrer.type === 'deeplink';
  }

  private sendGameInEvent(): void {
    if (this.gameIn || !this.isLogin) return;
    // Set before the host answers, so that a login and an `onShow` close together send one event.
    this.gameIn = true;
    hbs()?.submitPlayerEvent?.({
      eventId: getRandomNumStr(32),
      eventType: 'GAMEBEGIN',
      success: ({ transactionId }) => {
        this.transactionId = transactionId;
        if (Now() - this.lastRequestTime > PLAYER_INFO_MS) this.requestPlayerExtraInfo();
      },
      fail: ({ code }) => {
        // Lets the next `onShow` try again.
        this.gameIn = false;
        if (code !== NOT_TRACKED) return;
        this.playerInfo = null;
        this.requestPlayerExtraInfo();
      },
    });
  }

  private requestPlayerExtraInfo(): void {
    this.lastRequestTime = Now();
    hbs()?.getPlayerExtraInfo?.({
      transactionId: this.transactionId,
      success: (info) => {
        this.playerInfo = info;
        this.checkPlayTime();
      },
      fail: ({ errMsg }) => GameLogger.Log(`getPlayerExtraInfo fail:${errMsg}`),
    });
  }

  /** Waits for the first scene, because the check needs the server's clock and the holidays. */
  private checkPlayTime(): void {
    // Data that arrives during the login scene is kept, and a later `SCENE_ENTERED` applies it.
    const isInGame = getRunningScene()?.sceneType !== SceneEnum.LOGIN;
    if (this.playerInfo && isInGame) checkAddiction(this.playerInfo.isAdult);
  }
}
