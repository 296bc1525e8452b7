/*
 * Sends tips from a configured list of ids to the banner on a repeating clock. Each restart
 * replaces the running loop, and each tick checks again that the player is a beginner and that the
 * running scene wants the banner, so a tick at the wrong moment sends nothing.
 */
import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { externalTextId } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { getRunningScene } from '#core/scene/currentScene';
import { clock } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';

/** Puts tips for beginners on the banner, one after another. */
export class RollScreenMgr {
  static readonly getInstance = perPlayer(() => new RollScreenMgr());

  private tipCurIdIndex = 0;

  /** The next tip comes a full interval from now. */
  restartAutoRollScreenTip(): void {
    clock.clear(this, this.rollOneTip);
    if (isBeginner()) clock.loop(ConstVal('ROLL_SCREEN_INTERNAL', 30) * 1000, this, this.rollOneTip);
  }

  private rollOneTip(): void {
    const ids = ConstVal('ROLL_SCREEN_TIP_LIST', []);
    if (ids.length === 0 || !getRunningScene()?.shouldRollScreen || !isBeginner()) return;
    // The index only grows, and the remainder picks the tip: with 3 ids, indexes 0 to 4 pick 0, 1,
    // 2, 0, 1. Skipped ticks don't advance it.
    const data = GameLanguage.getTextById(externalTextId(ids[this.tipCurIdIndex++ % ids.length]!));
    notify('TRIGGER_ROLLSCREEN_MSG', { type: 'tip', meta: { data } });
  }
}

function isBeginner(): boolean {
  return PlayerProxy.getCurPlayerProxy().highestStar < ConstVal('SCENE_CHANGE_TIP_THRESHOLD', 300);
}
