import { ConstVal } from '#config/ConstVal';
import { perPlayer } from '#core/playerChange';
import { GambleAuthLabal } from '#ui/components/GambleAuthLabal';
import { DRAW_LIMITS, type GambleCounts, type GambleKind } from './wire';

/** How many lottery draws the player has left today. The server enforces the limits. */
export class GambleAuthMgr {
  static readonly getInstance = perPlayer(() => new GambleAuthMgr());

  private readonly counts = new Map<string, number>();

  update(counts: GambleCounts): void {
    for (const [kind, { cnt }] of Object.entries(counts)) {
      this.counts.set(kind, cnt);
      GambleAuthLabal.update(kind);
    }
  }

  /** A new day has begun. */
  clear(): void {
    const kinds = [...this.counts.keys()];
    this.counts.clear();
    for (const kind of kinds) GambleAuthLabal.update(kind);
  }

  /** "7/10": the draws left, and the limit. */
  concatGambleCountShowString(kind: string): string {
    const limit = ConstVal(DRAW_LIMITS[kind as GambleKind], 0);
    return `${Math.max(0, limit - (this.counts.get(kind) ?? 0))}/${limit}`;
  }
}
