import { CLAIM_STATE } from '#config/CLAIM_STATE';
import { getGeneralConfig } from '#config/getGeneralConfig';
import { perPlayer } from '#core/playerChange';
import { type PhotoTier, tierScores } from './rules';
import type { FamilyPhoto } from './wire';

/** What the server has reported about the photo. */
export const familyPhoto = perPlayer(() => ({ data: null as FamilyPhoto | null }));

export const photoTiers = (): readonly PhotoTier[] => getGeneralConfig('dog_family_photo/reward_info') ?? [];

export const places = (): number => getGeneralConfig('dog_family_photo/args')?.FAMILY_PHOTO_DOG_NUM_MAX ?? 12;

export const pointsOf = (grade: number): number =>
  getGeneralConfig('dog_family_photo/evaluate_score_map')?.[grade]?.iScore ?? 0;

/** The score of the next tier that hasn't been reached, or -1. */
export const nextScore = ({ score, status }: FamilyPhoto): number =>
  tierScores(photoTiers()).find((needed, i) => needed > score && status[i] !== CLAIM_STATE.CLAIMED) ?? -1;
