import type { Words } from '../../Words';
import { anchorsOf } from '../dogs/anchors';
import { DOG_KINDS, type DogKind } from '../dogs/breeds';
import { P, type Tone } from '../kit';
import {
  bandana,
  bowTie,
  cap,
  garland,
  mantle,
  royalCrown,
  scarf,
  shades,
  spectacles,
  strawHat,
  topHat,
} from './garments';

interface Outfit {
  name: Words;
  hat?: (tone: Tone) => string;
  /** Takes the eyes' distance from the middle. */
  glasses?: (apart: number, tone: Tone) => string;
  /** Takes half the neck's width. */
  neck: (width: number, tone: Tone) => string;
}

/** By level. */
export const OUTFITS: readonly Outfit[] = [
  { name: { cn: '波点领巾', en: 'Bandana' }, neck: bandana },
  { name: { cn: '运动套装', en: 'Sports Kit' }, hat: cap, neck: scarf },
  { name: { cn: '度假套装', en: 'Holiday Set' }, hat: strawHat, glasses: shades, neck: garland },
  { name: { cn: '绅士礼服', en: 'Gala Suit' }, hat: topHat, glasses: spectacles, neck: bowTie },
  { name: { cn: '皇家盛装', en: 'Royal Robes' }, hat: royalCrown, neck: mantle },
];

/** Each breed has a colour that suits its coat. */
const TONES = [P.green, P.blue, P.red, P.pink, P.teal, P.purple, P.gold, P.red, P.orange, P.blue];

export interface Clothes {
  id: number;
  kind: DogKind;
  level: number;
  tone: Tone;
}

export const clothesId = (kind: DogKind, level: number): number =>
  65_000 + (Number(kind) % 100) * 100 + level;

export const ALL_CLOTHES: readonly Clothes[] = DOG_KINDS.flatMap((kind, k) =>
  OUTFITS.map((_, i) => ({ id: clothesId(kind, i + 1), kind, level: i + 1, tone: TONES[k]! })),
);

/** The slot of each garment, the size of its image, and where its origin lies in that. */
export const BOXES = {
  hat: { slot: 1, w: 156, h: 94, left: 78, top: 72 },
  glasses: { slot: 2, w: 130, h: 56, left: 65, top: 28 },
  neck: { slot: 3, w: 168, h: 104, left: 84, top: 36 },
} as const;

export type Garment = keyof typeof BOXES;

/** The garments of an outfit, with the top left corner of each on the image of the sitting dog. */
export function partsOf({ kind, level }: Clothes) {
  const anchors = anchorsOf(kind);
  return (['hat', 'glasses', 'neck'] as const)
    .filter((garment) => OUTFITS[level - 1]![garment])
    .map((garment) => {
      const { slot, left, top } = BOXES[garment];
      return { garment, slot, x: anchors[garment].x - left, y: anchors[garment].y - top };
    });
}
