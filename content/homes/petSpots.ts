import { project } from '../art/home/Sketch';
import type { Point } from '../art/kit';
import type { Area, House } from '.';

interface Spot {
  readonly scenario: number[];
  /** Points of the floor. */
  readonly path: readonly Point[];
}

const FOSTER_REQUEST = 1;
const RED_BAG = 2;
const OWN_PET = 3;
const FOSTERED = 4;

/**
 * Pets are drawn above all furniture, so they keep to the two front edges of a floor, which every area leaves free. They sit
 * there side by side, from left to right: a guest, the dog, the cat, a guest.
 */
const LEFT_GUEST: Point = [192, 355];
const DOG: Point = [265, 355];
const CAT: Point = [355, 262];
const RIGHT_GUEST: Point = [355, 184];
const FRONT: Point = [355, 355];

const EVERYWHERE: Record<string, Spot> = {
  // The player's own pets walk up and down beside their places, but not through each other.
  pet_1: { scenario: [OWN_PET], path: [DOG, [350, 355], [240, 355]] },
  pet_2: { scenario: [OWN_PET], path: [CAT, [355, 320], [355, 245]] },
  hongbao_pet_1: { scenario: [RED_BAG], path: [RIGHT_GUEST] },
  hongbao_pet_2: { scenario: [RED_BAG], path: [LEFT_GUEST] },
  jiyang_pet_2: { scenario: [FOSTERED], path: [RIGHT_GUEST, FRONT, LEFT_GUEST, FRONT] },
};

/** Where the breeding guide's two dogs meet, and the way on which a visiting pet runs off. */
const AT_THE_DOOR: Record<string, Spot> = {
  breed_pet_1: { scenario: [], path: [DOG, [340, 355]] },
  breed_pet_2: { scenario: [], path: [CAT] },
  taopao_pet_1: { scenario: [], path: [FRONT, [355, 1000]] },
};

/** The frontmost area on the middle line of a house. */
export const entranceOf = (house: House): Area =>
  house.areas.filter(({ cell }) => cell[0] === 0).reduce((front, area) => (area.cell[1] > front.cell[1] ? area : front));

/** The pet spots of an area by the last part of their ids. */
export const spotsOf = (house: House, area: Area): Record<string, Spot> => ({
  ...EVERYWHERE,
  ...(area === entranceOf(house) && AT_THE_DOOR),
  ...(area === house.areas.at(-1) && { jiyang_pet_1: { scenario: [FOSTER_REQUEST], path: [LEFT_GUEST] } }),
});

export function onMap({ origin }: Area, [x, y]: Point): Point {
  const [dx, dy] = project(x, y);
  return [origin[0] + dx, Math.round(origin[1] + dy)];
}
