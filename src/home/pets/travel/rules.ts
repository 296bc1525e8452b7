/** The same for a pet's own travel and for the area travel. */
export enum TravelStatus {
  READY_FOR_TRAVEL = 0,
  TRAVEL_NOT_RETURN = 1,
  RETURN_NOT_REWARD = 2,
}

export enum RewardState {
  NONE = 0,
  WAITING = 1,
  TAKEN = 2,
}

export enum CondState {
  OPEN = 0,
  BOUGHT = 1,
  /** Only on the client: open, but the player lacks the coins. */
  TOO_DEAR = 2,
}

/** A level with this maximum never ends. */
export const MAX_PET_EXP = 999_999;

/** A pet's level and love after it has gained some. `maxima` has each level's maximum. */
export function withLove(maxima: readonly number[], pet: { level: number; exp: number }, love: number) {
  let { level } = pet;
  let exp = pet.exp + love;
  while (level < maxima.length - 1 && exp >= maxima[level]!) exp -= maxima[level++]!;
  return { level, exp };
}

export const AREAS = ['111', '222', '333', '444'] as const;
export type AreaId = (typeof AREAS)[number];

/** The ids of the places that a pet has photographed, by area. */
export type AreaPhotos = Record<string, number[] | undefined>;

export const placesOf = (area: { arrPlace: string }): number[] => area.arrPlace.split(',').map(Number);

/** An area opens once half of the places of every area before it have been photographed. */
export function getUnlockAreaInfo(
  areas: Readonly<Record<string, { arrPlace: string } | undefined>>,
  photos: AreaPhotos,
) {
  let isOpen = true;
  const records = AREAS.map((id) => {
    const area = areas[id];
    const record = {
      lock: isOpen ? 0 : 1,
      total: area ? placesOf(area).length : 0,
      cnt: photos[id]?.length ?? 0,
    };
    isOpen &&= area !== undefined && record.cnt >= record.total / 2;
    return [id, record] as const;
  });
  return Object.fromEntries(records) as Record<AreaId, (typeof records)[number][1]>;
}
