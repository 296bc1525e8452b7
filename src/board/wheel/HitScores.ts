import { clock, instanceViewChildComponentEx, type Node, own, type Point } from '#engine';
import { PlayerProxy } from '#player/PlayerProxy';
import { rise } from '../hud/words/rise';
import { KnifeHitScoreType } from '../turn/enums';
import type { HitScore } from '../turn/notifications';

const PACE_MS = 200;
const WORD_ORDER = 60;

/** Shows hit scores one after another, and adds them to the displayed coins. */
export class HitScores {
  /** The crown bonus, in percent. */
  crownGain = 0;
  private waiting: { score: HitScore; adds: boolean }[] = [];

  /** The scores appear at a given point of a page. */
  constructor(
    private readonly page: Node,
    private readonly point: Point,
  ) {
    clock.loop(PACE_MS, page, () => this.showNext());
    // Unconfirmed coins can't be spent, so other scenes don't show them. They are restored when the turn is resumed.
    own(page, { end: () => this.restore([]) });
  }

  add(score: HitScore): void {
    this.waiting.push({ score, adds: true });
  }

  /** Queued scores are still shown but no longer added: the server's total already includes them. */
  stopAdding(): void {
    for (const entry of this.waiting) entry.adds = false;
  }

  /** Sets the unconfirmed coins to the sum of these scores, without showing them. */
  restore(scores: readonly HitScore[]): void {
    this.stopAdding();
    const { bag } = PlayerProxy.getCurPlayerProxy();
    const total = scores.reduce((sum, score) => sum + this.coinsOf(score), 0);
    if (total === bag.virtualCoins) return;
    bag.resetVirtualCoins();
    bag.addCoins(total);
  }

  private coinsOf({ type, score, raw_score }: HitScore): number {
    return type === KnifeHitScoreType.AWARD ? score + Math.floor((raw_score * this.crownGain) / 100) : score;
  }

  private showNext(): void {
    const next = this.waiting.shift();
    if (!next) return;
    const { type } = next.score;
    const isAward = type === KnifeHitScoreType.AWARD;
    if (!isAward && type !== KnifeHitScoreType.NORMAL) return;
    const amount = this.coinsOf(next.score);
    if (next.adds) PlayerProxy.getCurPlayerProxy().bag.addCoins(amount);
    this.createHitScore(isAward, `+${amount}`);
  }

  /** Shows a score that jumps up and fades. Does nothing if its page is unavailable. */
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
