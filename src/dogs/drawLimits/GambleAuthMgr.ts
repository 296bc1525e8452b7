import { ConstVal } from '#config/ConstVal';
import { GameLanguage } from '#config/GameLanguage';
import { ModuleSwitchMgr } from '#config/ModuleSwitchMgr';
import { NO_DRAWS_TODAY } from '#config/TextId';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { serverDay } from '#core/time/rules';
import { GambleAuthLabal } from '#ui/components/GambleAuthLabal';
import { DRAW_LIMITS, type GambleCounts, type GambleKind } from './wire';

/** How many lottery draws the player has left today. The server enforces the limits. */
export class GambleAuthMgr {
  static readonly getInstance = perPlayer(() => new GambleAuthMgr());

  private readonly counts = new Map<string, number>();
  /** The server's day of the counts. */
  private day = 0;

  update(counts: GambleCounts): void {
    this.day = serverDay(Now());
    for (const [kind, { cnt }] of Object.entries(counts)) {
      this.counts.set(kind, cnt);
      GambleAuthLabal.update(kind);
    }
  }

  /** Starts again if the counts are of an earlier day. */
  checkDay(): void {
    if (this.day === serverDay(Now())) return;
    const kinds = [...this.counts.keys()];
    this.counts.clear();
    for (const kind of kinds) GambleAuthLabal.update(kind);
  }

  /** "7/10": the draws left, and the limit. */
  concatGambleCountShowString(kind: string): string {
    return `${this.drawsLeft(kind)}/${limitOf(kind)}`;
  }

  /** Shows a tip if the player has too few draws left. Check it before you offer tickets for them. */
  checkDrawsLeft(kind: GambleKind, draws = 1): boolean {
    const left = this.drawsLeft(kind);
    if (left >= draws || !ModuleSwitchMgr.isModuleOpen('LOTTERY_NUMBER_LIMIT_OPEN')) return true;
    notify('SHOW_TIPS', { text: GameLanguage.getFormatTextByTextID(NO_DRAWS_TODAY, { left }), key: kind });
    return false;
  }

  private drawsLeft(kind: string): number {
    return Math.max(0, limitOf(kind) - (this.counts.get(kind) ?? 0));
  }
}

const limitOf = (kind: string): number => ConstVal(DRAW_LIMITS[kind as GambleKind], 0);
