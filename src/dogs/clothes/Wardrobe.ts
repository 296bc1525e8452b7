import { getGeneralConfig } from '#config/getGeneralConfig';
import { getItemIcon } from '#config/items';
import { notify } from '#core/GameFacade';
import { perPlayer } from '#core/playerChange';
import { GameMessageMgr, readQuietly } from '#net/GameMessageMgr';
import { PlayerProxy } from '#player/PlayerProxy';
import { ResManager } from '#res/ResManager';
import { isSameKind } from '../model/rules';
import { kindRow } from '../model/tables';
import type { Kind } from '../model/wire';
import { CAPACITY, type ClothesRow, type WardrobeReply } from './wire';

export interface Clothes {
  type: number;
  name: string;
  icon: string;
  price: number;
  expire: number;
  level: number;
  pet_type: number;
}

export interface WardrobeInfo {
  capacity: number;
  clothes: Clothes[];
}

declare module '#core/Notifications' {
  interface Notifications {
    EVENT_ON_PET_WARDROBEINFO: WardrobeInfo;
  }
}

/** Whether dog clothes are open to the player. */
export function backyard_pet_clothes(): boolean {
  return PlayerProxy.getCurPlayerProxy().views.viewShouldShow('backyard_pet_clothes');
}

export function clothesRow(id: number): ClothesRow | undefined {
  return getGeneralConfig('backyard_pet_clothes/clothes')?.[id];
}

export function isPetClothesItem(id: number): boolean {
  return clothesRow(id) !== undefined;
}

/** The frame around clothes of a level. */
export function getBorderRes(level: number): string {
  return ResManager.getResDir(`common/slot_${Math.max(1, Math.min(level, 6))}.png`);
}

/** The player's dog clothes. The best of each kind dress that kind's dogs. */
export class Wardrobe {
  static readonly getInstance = perPlayer(() => new Wardrobe());

  private wardrobe: WardrobeInfo | undefined;

  /** Returns the wardrobe, or requests it and returns nothing. */
  getWardrobeInfo(): WardrobeInfo | undefined {
    if (!this.wardrobe && backyard_pet_clothes()) this.updateWardrobeInfo();
    return this.wardrobe;
  }

  updateWardrobeInfo(): void {
    GameMessageMgr.ask(
      'backyard_pet_clothes/backyard_pet_clothes_wardrobe_info',
      {},
      (reply) => this.setWardrobeInfo(reply),
      readQuietly,
    );
  }

  /** After the player got clothes. The dogs load first, so that their worth is current when the wardrobe arrives. */
  reloadWithDogs(): void {
    notify('REQ_GET_PET_BREED_INFO');
    this.updateWardrobeInfo();
  }

  setWardrobeInfo({ pet_clothes }: WardrobeReply): void {
    const clothes = pet_clothes.flatMap(({ clothes_id: type, valid_time: expire }) => {
      const row = clothesRow(type);
      if (!row) return [];
      const icon = ResManager.getResDir(getItemIcon(type));
      return {
        type,
        name: row.cDec,
        icon,
        price: row.iPrice,
        expire,
        level: row.iLevel,
        pet_type: row.iKind,
      };
    });
    clothes.sort((a, b) => clothesRow(b.type)!.iLevelUp - clothesRow(a.type)!.iLevelUp || b.type - a.type);
    this.wardrobe = { capacity: CAPACITY, clothes };
    notify('EVENT_ON_PET_WARDROBEINFO', this.wardrobe);
  }

  /** The most valuable clothes of a kind; the first of equals. */
  getBestClothes(kind: Kind): Clothes | null {
    return this.clothesOf(kind).sort((a, b) => b.price - a.price)[0] ?? null;
  }

  /** The owned clothes of the same kind that are worth at least as much, including these. */
  getBetterClothes(id: number): Clothes[] {
    const row = clothesRow(id);
    return row ? this.clothesOf(row.iKind).filter(({ price }) => price >= row.iPrice) : [];
  }

  isBestClothes(id: number): boolean {
    const row = clothesRow(id);
    return !!row && this.clothesOf(row.iKind).every(({ price }) => price <= row.iPrice);
  }

  /** The head of a dog in its clothes, for `getResDir`. With `auto`, it wears the best of its kind by default. */
  getPetHeadIcon(kind: Kind, auto = false, clothesId?: number): string {
    const id = clothesId || (auto ? this.getBestClothes(kind)?.type : 0);
    return (id && clothesRow(id)?.cHeadSrc) || (kindRow(kind)?.cAdultSrc ?? '');
  }

  private clothesOf(kind: Kind): Clothes[] {
    return this.wardrobe?.clothes.filter(({ pet_type }) => isSameKind(pet_type, kind)) ?? [];
  }
}
