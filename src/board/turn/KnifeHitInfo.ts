import type { KnifeHitType, ShootItemType } from './enums';

/** What one thrown knife has hit. */
export interface KnifeHitInfo {
  hitType: KnifeHitType;
  /**
   * Whole degrees on the wheel, clockwise from its top: where the knife sticks or bounced off, or the places of all crowns
   * and fruit that it has taken.
   */
  hitPos: number[];
  /** The kinds of those; unknown for hits of an earlier visit. */
  hitItem: readonly ShootItemType[];
}

/** The same as it travels. */
export interface KnifeHitRecord {
  hit_type: KnifeHitType;
  hit_pos: readonly number[];
}
