import { BONE_ITEM_TYPES, ITEM_PROP_TYPE as T } from '#config/ITEM_PROP_TYPE';
import { perPlayer } from '#core/playerChange';
import { PlayerProxy } from '#player/PlayerProxy';
import { LocalStorageMgr } from '#util/storage/LocalStorageMgr';
import { goldTournamentMgr } from '../goldTournament/GoldTournamentMgr';
import { type BoneType, SUMMON_BONES } from './rules';

const PLACED_BONES = 'CrownTournamentPlacedBones';
const LEVELS: Readonly<Record<BoneType, string>> = {
  [T.WHITE_BONE_SS]: 'ss',
  [T.YELLOW_BONE_SSS]: 'sss',
  [T.COLOR_BONE_SSSS]: 'ssss',
  [T.GOLD_BONE_SSSSS]: 'sssss',
};
const RED_POINTS = {
  [T.WHITE_BONE_SS]: 'WHITE_BONE_SS',
  [T.YELLOW_BONE_SSS]: 'YELLOW_BONE_SSS',
  [T.COLOR_BONE_SSSS]: 'COLOR_BONE_SSSS',
  [T.GOLD_BONE_SSSSS]: 'GOLD_BONE_SSSSS',
} as const;

/** The bones that the player has put into the bowl. Only the client counts them: the server takes them with the summon. */
export class SummonDogMgr {
  getAllBoneCountByType(type: BoneType = T.COLOR_BONE_SSSS): number {
    return PlayerProxy.getCurPlayerProxy().bag.getBoneInBag(type).amount;
  }

  /** How many are in the bowl: never more than the player owns. */
  loadPlacedBoneCountByType(type: BoneType = T.COLOR_BONE_SSSS): number {
    const stored = Math.trunc(Number(LocalStorageMgr.getUserItem(PLACED_BONES + LEVELS[type]))) || 0;
    return Math.max(0, Math.min(stored, this.getAllBoneCountByType(type)));
  }

  savePlacedBoneCountByType(count: number, type: BoneType = T.COLOR_BONE_SSSS): void {
    LocalStorageMgr.setUserItem(PLACED_BONES + LEVELS[type], count);
  }

  /** The bones that aren't in the bowl. */
  remainingBones(type: BoneType): number {
    return this.getAllBoneCountByType(type) - this.loadPlacedBoneCountByType(type);
  }

  canPlaceBone(willPlace = 1, type: BoneType = T.COLOR_BONE_SSSS): boolean {
    return this.remainingBones(type) >= willPlace;
  }

  placeBone(willPlace = 1, type: BoneType = T.COLOR_BONE_SSSS): boolean {
    if (!this.canPlaceBone(willPlace, type)) return false;
    this.savePlacedBoneCountByType(this.loadPlacedBoneCountByType(type) + willPlace, type);
    return true;
  }

  /** A full bowl, which a page that closed during the throw has left behind. */
  fullBowl(): BoneType | undefined {
    return BONE_ITEM_TYPES.find((type) => this.loadPlacedBoneCountByType(type) >= SUMMON_BONES);
  }

  checkBoneRedpoint(type: BoneType): void {
    goldTournamentMgr().setRedPointVisible(RED_POINTS[type], this.canPlaceBone(1, type));
  }

  checkAllBoneRedpoint(): void {
    for (const type of BONE_ITEM_TYPES) this.checkBoneRedpoint(type);
  }

  hasRedPoint(type: BoneType): boolean {
    return goldTournamentMgr().getRedPointVisible(RED_POINTS[type]);
  }
}

export const summonDogMgr = perPlayer(() => new SummonDogMgr());
