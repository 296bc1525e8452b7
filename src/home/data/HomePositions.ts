import { type HomePosInfo, readPos } from './records';
import type { PosEntry } from './wire';

/** The parts of a position that change; the others stay as they are. */
export interface PosChange {
  color?: number;
  level?: number;
  cleaned?: number;
  added?: number;
  /** Colours that the player now owns. A preview has none. */
  paidColors?: readonly number[];
}

/** The furniture positions of a home. A change to an unknown position returns false. */
export class HomePositions {
  /** By prefix, for all houses of the home. */
  readonly posInfo = new Map<string, HomePosInfo>();
  /** The positions that wait for a repair. */
  readonly needFixPos = new Map<string, HomePosInfo>();

  updatePosInfo(entries: readonly PosEntry[]): void {
    this.needFixPos.clear();
    for (const pos of entries.map(readPos)) {
      this.posInfo.set(pos.posIdPrefix, pos);
      if (pos.needFix) this.needFixPos.set(pos.posIdPrefix, pos);
    }
  }

  updatePos(prefix: string, { color, level, cleaned, added, paidColors = [] }: PosChange): boolean {
    const pos = this.posInfo.get(prefix);
    if (!pos) return false;
    pos.color = color ?? pos.color;
    pos.level = level ?? pos.level;
    pos.paidColor = [...new Set([...pos.paidColor, ...paidColors])];
    if (cleaned === 1) pos.needClean = false;
    if (added === 1) pos.isAdded = true;
    return true;
  }

  /** Puts a set on a position; an empty id takes it off. `paidSets` are those that the player now owns. */
  updatePosSet(prefix: string, setId: string, paidSets: readonly string[] = []): boolean {
    const pos = this.posInfo.get(prefix);
    if (!pos) return false;
    pos.curSetId = setId;
    pos.paidSet = [...new Set([...pos.paidSet, ...paidSets.filter(Boolean)])];
    return true;
  }

  repairPos(prefix: string, damaged?: number): boolean {
    const pos = this.posInfo.get(prefix);
    if (!pos) return false;
    if (damaged === 0) pos.needFix = false;
    this.needFixPos.delete(prefix);
    return true;
  }

  hasNeedRepairPos(): boolean {
    return this.needFixPos.size > 0;
  }
}
