/** The places of a pet's own trips, in the order of its first round. */
export const TRIP_PLACES = [
  'picnic',
  'beach',
  'blossoms',
  'camp',
  'bamboo',
  'fair',
  'city',
  'balloons',
] as const;

/** The places of the area travel, by area id. */
export const AREA_PLACES = {
  111: ['sunflowers', 'windmill'],
  222: ['lighthouse', 'island'],
  333: ['waterfall', 'snow'],
  444: ['desert', 'aurora'],
} as const;

export type Place = (typeof TRIP_PLACES)[number] | (typeof AREA_PLACES)[keyof typeof AREA_PLACES][number];
export type Traveller = 'dog' | 'cat';

/** What a pet packs for its trips. */
export const GEAR = ['backpack', 'lunch', 'hat', 'camera', 'map', 'tent', 'bottle', 'umbrella'] as const;
export type Gear = (typeof GEAR)[number];

export const photoPath = (place: Place, pet: Traveller): string => `travelPhotos/${place}_${pet}.jpg`;
