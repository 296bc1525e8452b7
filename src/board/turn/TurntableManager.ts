import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { GameLogger } from '#log/GameLogger';
import { KnifeHitType, ShootItemType } from './enums';
import type { KnifeHitInfo } from './KnifeHitInfo';
import { turntableData } from './TurntableData';

declare module '#core/Notifications' {
  interface Notifications {
    /** The wheel's last crown was hit, which ends the turn. */
    EVENT_HIT_ALL_AWARD: void;
    /** Also sent when the last crown is hit, for visual effects. */
    HIT_ALL_CROWNS: void;
  }
}

/** Unthrown knives of a finished turn are reported as stuck at some angle below this one. */
const ANYWHERE = 350;

/** Records what each knife of the turn has hit, and the current combo. */
export class TurntableManager {
  static readonly getInstance = perPlayer(() => new TurntableManager());

  /** The kinds of the rim items that the last knife hit. */
  last_crown_type: readonly ShootItemType[] = [ShootItemType.CROWN];
  private combo = 0;
  private known: KnifeHitInfo[] = [];
  private readonly made = new Map<string, KnifeHitInfo>();

  /** Hits made before the player left the wheel. */
  get oldKnifeHitInfoArray(): readonly KnifeHitInfo[] {
    return this.known;
  }

  /** Hits made in this session, ordered by each knife's first hit. */
  get knifeHitInfoArray(): readonly KnifeHitInfo[] {
    return [...this.made.values()];
  }

  /** Crowns and fruit hit in a row. Carries over between turns. */
  get knifeCombo(): number {
    return this.combo;
  }

  /** The crowns and fruit that are still on the wheel. */
  get crownsLeft(): number {
    const taken = [...this.known, ...this.made.values()].filter(
      ({ hitType }) => hitType === KnifeHitType.AWARD,
    );
    return taken.reduce((left, { hitPos }) => left - hitPos.length, turntableData().crownList.length);
  }

  knifeAddCombo(): void {
    this.combo++;
  }

  comboZero(): void {
    this.combo = 0;
  }

  clearKnifeHitInfo(): void {
    this.known = [];
    this.made.clear();
  }

  addOldKnifeHitInfo(hitType: KnifeHitType, pos: number[], hitItem: readonly ShootItemType[] = []): void {
    this.known.push({ hitType, hitPos: pos, hitItem });
  }

  /** Records a hit. Returns false if it doesn't count separately, such as hitting the wheel behind a crown. */
  addKnifeHitInfo(
    hitType: KnifeHitType,
    knifeId: string,
    pos: readonly number[],
    hitItem: readonly ShootItemType[],
  ): boolean {
    this.last_crown_type = hitItem;
    const before = this.made.get(knifeId);
    if (before && before.hitType !== hitType) {
      GameLogger.Log(`has hit crown, ignore hitType == ${KnifeHitType[hitType]}`);
      return false;
    }
    if (before) before.hitPos.push(...pos.filter((angle) => !before.hitPos.includes(angle)));
    else this.made.set(knifeId, { hitType, hitPos: [...pos], hitItem });
    const isCleared = turntableData().crownList.length > 0 && this.crownsLeft <= 0;
    if (hitType === KnifeHitType.AWARD && isCleared) {
      notify('EVENT_HIT_ALL_AWARD');
      notify('HIT_ALL_CROWNS');
    }
    return true;
  }

  /** The hits in wire format. A finished turn has one per knife, including unthrown ones. */
  getKnifeHitInfoList(isFinish: boolean, finishCount = 0): KnifeHitInfo[] {
    const list = [...this.known, ...this.made.values()];
    if (!isFinish) return list;
    const found = list.length;
    if (found > finishCount) {
      GameLogger.LogWarning(`getKnifeHitInfoList isFinish arr.length>finishCount: ${found} > ${finishCount}`);
    }
    while (list.length < finishCount) {
      list.push({
        hitType: KnifeHitType.NORMAL,
        hitPos: [Math.floor(Math.random() * ANYWHERE)],
        hitItem: [],
      });
    }
    return list.slice(0, finishCount);
  }
}
