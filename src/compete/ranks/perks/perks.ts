import { getGeneralConfig } from '#config/getGeneralConfig';
import { getRankAvatar } from '#config/ranks';
import { externalTextId } from '#config/TextId';
import { getTextById } from '#config/texts';
import type { PerkRankType } from '../wire';

/** Each perk's icon and number, in the order in which a tier lists them. */
const [KNIFE, CROWNS, RED_BAGS, GIFTS] = [
  ['jian', 1],
  ['king02', 2],
  ['hongbao', 3],
  ['gift03', 4],
] as const;
const [RAISING, TREATS] = [
  ['pet', 1],
  ['supertreat', 2],
] as const;

/** The first three digits after 85012 or 85013 name the leaderboard and the tier, the last two the perk. */
const BOARDS = {
  world_rank: {
    title: 85011102,
    texts: 85012000,
    tiers: [
      [KNIFE, CROWNS, RED_BAGS, GIFTS],
      [RED_BAGS, CROWNS, GIFTS],
      [CROWNS, GIFTS],
    ],
  },
  world_pet_rank: { title: 85011103, texts: 85013000, tiers: [[RAISING, TREATS], [RAISING], [RAISING]] },
} as const;
const FIRST_TIER_NAME = 85011104;

export interface Perk {
  icon: string;
  desc: string;
}

const text = (id: number) => getTextById(externalTextId(id));

export const boardName = (type: PerkRankType): string => text(BOARDS[type].title);
export const tierName = (tier: number): string => text(FIRST_TIER_NAME + tier);

/** What a tier brings; nothing for -1. */
export function perksOf(type: PerkRankType, tier: number): Perk[] {
  const { texts, tiers } = BOARDS[type];
  return (tiers[tier] ?? []).map(([icon, number]) => ({
    icon: `game/rankBuff/icon_${icon}.png`,
    desc: text(texts + (tier + 1) * 100 + number),
  }));
}

/** The last place of each tier, the best tier first. */
export const tierPlaces = (type: PerkRankType): number[] =>
  (getGeneralConfig('rank/reward')?.[type]?.['0'] ?? []).map(({ iLowerBound }) => iLowerBound);

/** The avatar frame of a tier, or '' for none. */
export function frameOf(type: PerkRankType, tier: number): string {
  const place = tierPlaces(type)[tier];
  return place === undefined ? '' : getRankAvatar(type, place);
}
