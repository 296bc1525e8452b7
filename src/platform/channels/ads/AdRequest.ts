import { ConstVal } from '#config/ConstVal';
import { AD_FAILED, NO_AD } from '#config/TextId';
import { tip } from '#config/tip';
import { currentPlayer } from '#core/currentPlayer';
import { clock, release, soundManager, stage } from '#engine';
import { GameLogger } from '#log/GameLogger';

/** Whether the player is shown real ads. Beginners get their rewards without them. */
export function getsRealAds(): boolean {
  return (
    ConstVal('CAN_WATCH_AD') === 1 && (currentPlayer()?.highestStar ?? 0) >= ConstVal('MIN_AD_START', 80)
  );
}

/** A host that hasn't loaded an ad by then has none. */
export const LOADING_MS = 15_000;
/** Longer than anybody leaves an ad open, on hosts that draw it over the running game. */
const SHOWING_MS = 1_800_000;
/** Until then, on a slow device, the ad may not cover the game yet. */
const OPENING_MS = 15_000;
/** Longer than a host takes to report the end of an ad that the player has closed. */
const REPORT_MS = 5000;

/** One of the ways in which a request ends. */
type Ending = (this: AdRequest, error: unknown) => void;

/** One request for a rewarded ad. Whatever the host reports, at most one of its callbacks runs. */
export class AdRequest {
  /** Set once the request has ended; whatever it owns ends with it. */
  destroyed = false;
  /** When the host showed the ad. */
  private shownAt = Number.POSITIVE_INFINITY;

  constructor(
    private readonly success?: () => void,
    private readonly fail?: () => void,
  ) {
    this.loading();
    stage.on('anyPress', this, this.touched);
  }

  /** The host loads the ad, at first or again. If that takes too long, `noAd` ends the request. */
  loading(noAd: Ending = this.unavailable): void {
    this.shownAt = Number.POSITIVE_INFINITY;
    this.endAfter(LOADING_MS, noAd);
  }

  /** The host now shows the ad. */
  shown(): void {
    this.shownAt = clock.now;
    this.endAfter(SHOWING_MS);
  }

  /** Mutes the game until the request ends. The player's sound settings aren't touched. */
  mute(): void {
    if (!this.destroyed) soundManager.silence(this);
  }

  /** Ends the request without a callback, because its owner deals with the host's report. */
  settled(): void {
    this.end();
  }

  rewarded(): void {
    this.end(this.success);
  }

  failed(error?: unknown): void {
    if (error) GameLogger.Log(`the ad failed: ${JSON.stringify(error)}`);
    this.end(this.fail);
  }

  /** The host has no ad at the moment. */
  unavailable(error: unknown): void {
    if (this.destroyed) return;
    tip(NO_AD);
    this.failed(error);
  }

  /** An ad that can't be played isn't the player's fault, so the reward is granted. */
  waived(error: unknown): void {
    if (this.destroyed) return;
    GameLogger.LogError(`the ad failed: ${JSON.stringify(error)}`);
    tip(AD_FAILED, 'watch_ad_fail');
    this.rewarded();
  }

  /** No touch reaches the game through an ad. So the player has closed it, and its report is late or never comes. */
  private touched(): void {
    if (clock.now < this.shownAt + OPENING_MS) return;
    this.shownAt = Number.POSITIVE_INFINITY;
    this.endAfter(REPORT_MS);
  }

  /** For hosts that report no end. */
  private endAfter(ms: number, ending: Ending = this.failed): void {
    if (!this.destroyed) clock.timeout(ms, this, this.giveUp, ending);
  }

  private giveUp(ending: Ending): void {
    ending.call(this, 'the host reported no end');
  }

  private end(callback?: () => void): void {
    if (this.destroyed) return;
    this.destroyed = true;
    release(this);
    callback?.();
  }
}
