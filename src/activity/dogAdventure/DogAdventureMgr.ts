/*
 * Holds the adventure's state on the client and answers questions that need the general config:
 * pools, titles, pictures of boxes and opening prices. Until dogAdventureData is set, the two
 * methods that change boxes do nothing. The config is read anew with each question, so no answer
 * is kept here that could grow old.
 */
import { getGeneralConfig } from '#config/getGeneralConfig';
import { perPlayer } from '#core/playerChange';
import { Now } from '#core/serverTime';
import { ResManager } from '#res/ResManager';
import { BoxType } from './enums';
import { type AdventureArgs, openingPrice, type PoolEntry, poolOf } from './rules';
import type { DogAdventureData, TreasureBox } from './wire';

/** What the client knows of the adventure. */
export class DogAdventureMgr {
  static readonly getInstance = perPlayer(() => new DogAdventureMgr());

  dogAdventureData: DogAdventureData | null = null;
  /** From the decision to fight the boss until the outcome shows. */
  isFighting = false;

  /** The countdown of a box has begun. */
  changeTreasureBox(id: number, expire_timestamp: number): void {
    const box = this.dogAdventureData?.treasure_box.find(({ box_id }) => box_id === id);
    if (box) box.expire_timestamp = expire_timestamp;
  }

  delTreasureBox(id: number): void {
    const data = this.dogAdventureData;
    // The list is replaced, not changed in place, so whoever holds the earlier array still sees
    // the removed box until given the new one.
    if (data) data.treasure_box = data.treasure_box.filter(({ box_id }) => box_id !== id);
  }

  getDogAdventureArgsConf(): AdventureArgs {
    return getGeneralConfig('dog_adventure/args')!;
  }

  getDogAdventureRewardPoolData(stage: number): PoolEntry[] {
    return poolOf(getGeneralConfig('dog_adventure/turntable') ?? [], stage);
  }

  /** The place that has become richer with a stage, from 0, or -1. */
  getDiffRewardIndexWithLastLevel(stage: number): number {
    // Pools are compared place by place, and the first difference wins. A place beyond the end of
    // the former pool counts as new. Stage 1 has no predecessor, hence the -1 below.
    const before = this.getDogAdventureRewardPoolData(stage - 1);
    const isNew = ({ contentID }: PoolEntry, i: number) => contentID !== before[i]?.contentID;
    return stage > 1 ? this.getDogAdventureRewardPoolData(stage).findIndex(isNew) : -1;
  }

  getTitle(stage: number): number {
    const rows = getGeneralConfig('dog_adventure/title') ?? [];
    // Both ends of a range belong to it, and a stage outside all ranges gets 0.
    return rows.find(({ cLevelRange: [first, last] }) => stage >= first && stage <= last)?.iTitle ?? 0;
  }

  getTreasureBoxSkin(type: BoxType): string {
    const name = type === BoxType.GOLD ? 'icon_baoxiang1_2' : 'icon_yin_baoxiang1_2';
    return ResManager.getResDir(`operatingActivities/dogAdventure/${name}.png`);
  }

  /** The diamonds for opening boxes at once. */
  getOpenCost(boxes: readonly TreasureBox[]): number {
    // Now() counts milliseconds, while the price is worked out from whole seconds.
    const now = Math.floor(Now() / 1000);
    return boxes.reduce((sum, box) => sum + openingPrice(this.getDogAdventureArgsConf(), box, now), 0);
  }
}
