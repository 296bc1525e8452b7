import { clock, instanceViewChildComponentEx, type Node, type Point } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { rise } from '../hud/words/rise';
import { KnifeHitScoreType } from '../turn/enums';
import type { HitScore } from '../turn/notifications';

const PACE_MS = 200;
const WORD_ORDER = 60;

/** Shows the coins of hits one after another, and adds them to those that the player sees. */
export class HitScores {
  /** By how many percent more a crown brings. */
  crownGain = 0;
  private waiting: { score: HitScore; adds: boolean }[] = [];

  /** The words appear at a point of a page. */
  constructor(
    private readonly page: Node,
    private readonly point: Point,
  ) {
    clock.loop(PACE_MS, page, () => this.showNext());
  }

  add(score: HitScore): void {
    this.waiting.push({ score, adds: true });
  }

  /** Those that wait are still shown, but the server's figure has them already. */
  stopAdding(): void {
    for (const entry of this.waiting) entry.adds = false;
  }

  private showNext(): void {
    const next = this.waiting.shift();
    if (!next) return;
    const { type, score, raw_score } = next.score;
    const isAward = type === KnifeHitScoreType.AWARD;
    if (!isAward && type !== KnifeHitScoreType.NORMAL) return;
    const amount = isAward ? score + Math.floor((raw_score * this.crownGain) / 100) : score;
    if (next.adds) PlayerProxy.getCurPlayerProxy().bag.addCoins(amount);
    this.createHitScore(isAward, `+${amount}`);
  }

  /** A word that jumps up and fades away: none when its page isn't there. */
  private createHitScore(isAward: boolean, text: string): void {
    const word = instanceViewChildComponentEx('game/main/Jumpword', isAward ? 'jumpwordbaoji' : 'jumpword');
    if (!word) return;
    word.zOrder = WORD_ORDER;
    word.x = this.point.x;
    this.page.addChild(word);
    rise(word, text, isAward ? 'crit' : 'normal', this.point.y, [2, 3, 3, 5])
      .once('complete', word, word.destroy)
      .play();
  }
}
