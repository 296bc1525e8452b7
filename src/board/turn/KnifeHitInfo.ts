import type { KnifeHitType, ShootItemType } from './enums';

/** What one thrown knife has hit. */
export interface KnifeHitInfo {
  hitType: KnifeHitType;
  /**
   * Whole degrees on the wheel, clockwise from the top: where the knife stuck or bounced off, or the positions of all
   * crowns and fruit that it hit.
   */
  hitPos: number[];
  /** The kinds of the items hit. Unknown for hits restored from an earlier session. */
  hitItem: readonly ShootItemType[];
}

/** The wire format of a hit. */
export interface KnifeHitRecord {
  hit_type: KnifeHitType;
  hit_pos: readonly number[];
}

export function toRecords(hits: readonly KnifeHitInfo[]): KnifeHitRecord[] {
  return hits.map(({ hitType: hit_type, hitPos: hit_pos }) => ({ hit_type, hit_pos }));
}
